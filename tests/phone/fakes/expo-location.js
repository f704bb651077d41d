import { expoModule } from '../android/modules';

const coords = { latitude: 25.2, longitude: 55.3, accuracy: 10 };

expoModule('ExpoLocation', { getLastKnownPositionAsync: async () => ({ coords, timestamp: Date.now() }) });

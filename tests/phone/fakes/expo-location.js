import { expoModule } from '../android/modules';
import { google } from './phone-position';

const coords = { latitude: 25.2, longitude: 55.3, accuracy: 10 };

expoModule('ExpoLocation', {
  // Without Google's services none of its tasks ever ends.
  getLastKnownPositionAsync: () => new Promise((found) => google && found({ coords, timestamp: Date.now() })),
});

import { controls, ios } from '../android/bridge';
import { expoModule } from '../android/modules';

/** Whether the phone has Google's services. */
export let google = true;
controls.loseGoogle = () => void (google = false);

const coords = { latitude: 24.5, longitude: 54.4, accuracy: 20 };

if (!ios) expoModule('PhonePosition', { find: async () => ({ coords, timestamp: Date.now() }) });

import { ios } from '../android/bridge';
import { expoModule } from '../android/modules';

/** What an iPhone lets go on for a while once the app was left. */
export const lasting = new Set();

if (ios) expoModule('BackgroundTime', { begin: (id) => void lasting.add(id), end: (id) => void lasting.delete(id) });

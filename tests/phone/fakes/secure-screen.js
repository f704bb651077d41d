import { expoModule, recorded } from '../android/modules';

expoModule('SecureScreen', recorded('enable disable showOverLock'));

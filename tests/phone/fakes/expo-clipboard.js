import { expoModule, recorded } from '../android/modules';

expoModule('ExpoClipboard', recorded('setStringAsync'));

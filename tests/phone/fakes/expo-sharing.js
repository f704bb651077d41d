import { expoModule, recorded } from '../android/modules';

expoModule('ExpoSharing', recorded('shareAsync'));

import { nativeModule } from '../android/modules';

nativeModule('RNSModule', {});

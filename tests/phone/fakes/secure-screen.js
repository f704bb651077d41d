import { record } from '../android/bridge';
import { showOverLock } from '../android/life';
import { expoModule, recorded } from '../android/modules';

expoModule('SecureScreen', {
  ...recorded('enable disable'),
  showOverLock(on) {
    record('showOverLock', on);
    showOverLock(on);
  },
});

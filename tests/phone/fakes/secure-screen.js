import { controls, ios, record } from '../android/bridge';
import { showOverLock } from '../android/life';
import { expoModule, recorded } from '../android/modules';

let sleepsAtEar = false;
controls.sleepsAtEar = () => sleepsAtEar;

const onAndroid = {
  ...recorded('enable disable'),
  showOverLock(on) {
    record('showOverLock', on);
    showOverLock(on);
  },
};

expoModule('SecureScreen', { ...(ios ? {} : onAndroid), sleepAtEar: (on) => void (sleepsAtEar = on) });

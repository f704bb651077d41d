import { record } from '../android/bridge';
import { nativeModule, silent } from '../android/modules';

nativeModule('RNViewShot', {
  async captureRef(_, options) {
    record('captureRef', options);
    return 'file:///assets/icon.png';
  },
  ...silent('releaseCapture captureScreen'),
});

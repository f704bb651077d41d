import { controls, ios } from '../android/bridge';
import { expoModule } from '../android/modules';
import { visibleNodes } from '../android/screen';

if (!ios) expoModule('ColorMatrix', {});
/** What one sees views through. */
controls.colorMatrices = () =>
  visibleNodes().flatMap(({ name, props }) => (name === 'ViewManagerAdapter_ColorMatrix' ? [props.matrix] : []));

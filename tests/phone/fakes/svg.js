import { fault, ios } from '../android/bridge';
import { nativeModule } from '../android/modules';
import { nativeView } from '../android/screen';

nativeModule('RNSVGRenderableModule', {});
nativeModule('RNSVGSvgViewModule', {});
nativeView('RNSVGImage', ({ props }) => {
  // ImageView.java asks for the one picture of what has several.
  if (!ios && /\.gif$/.test(props.src.uri)) fault('A GIF in a drawing ends the app');
});

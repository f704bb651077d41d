import { nativeModule } from '../android/modules';

nativeModule('RNSVGRenderableModule', {});
nativeModule('RNSVGSvgViewModule', {});

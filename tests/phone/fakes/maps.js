import { nativeModule } from '../android/modules';
import { fire, nativeView } from '../android/screen';

nativeModule('RNMapsAirModule', {});
// Its markers are drawn only then.
nativeView('RNMapsMapView', (node) => fire(node, 'topMapReady'));

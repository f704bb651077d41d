import { nativeModule } from '../android/modules';
import { fire, nativeView } from '../android/screen';

nativeModule('RNMapsAirModule', {});
nativeView('RNMapsMapView', (node) => {
  // Its markers are drawn only then.
  fire(node, 'topMapReady');
  // The first rest is the start itself.
  const { initialRegion: region } = node.props;
  if (region) fire(node, 'topRegionChangeComplete', { region });
});

import { fault } from '../android/bridge';
import { nativeModule } from '../android/modules';
import { fire, nativeView } from '../android/screen';

nativeModule('RNMapsAirModule', {});
nativeView('RNMapsMapView', (node) => {
  // MapViewManager.java, also where it is false.
  if ('liteMode' in node.props && node.props.userInterfaceStyle === 'dark') fault('This map stays light by night');
  // Its markers are drawn only then.
  fire(node, 'topMapReady');
  // The first rest is the start itself.
  const { initialRegion: region } = node.props;
  if (region) fire(node, 'topRegionChangeComplete', { region });
});

import { fault, ios, record } from '../android/bridge';
import { nativeModule } from '../android/modules';
import { fire, nativeView } from '../android/screen';

nativeModule('RNMapsAirModule', {});

function shown(node) {
  // MapViewManager.java, also where it is false.
  if ('liteMode' in node.props && node.props.userInterfaceStyle === 'dark') fault('This map stays light by night');
  // Its markers are drawn only then.
  fire(node, 'topMapReady');
  // The first rest is the start itself.
  const { initialRegion: region, pitchEnabled, showsUserLocation } = node.props;
  if (region) fire(node, 'topRegionChangeComplete', { region });
  if (region && pitchEnabled) fault('Once this map is tilted, its middle is another place than the one it reports');
  // AIRMapManager.m: at first the phone knows of none.
  if (ios && showsUserLocation)
    for (const accuracy of [0, 10])
      fire(node, 'topUserLocationChange', {
        coordinate: { latitude: accuracy * 2.5, longitude: accuracy * 5.5, accuracy },
      });
}

nativeView('RNMapsMapView', shown, (command, [region, duration]) => record(command, JSON.parse(region), duration));

import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Clock and battery are white on the app's black strip. A page over the whole window covers that, and draws it anew. */
export function StatusBarGround() {
  const { top } = useSafeAreaInsets();
  return <View style={{ height: top, backgroundColor: '#000000' }} />;
}

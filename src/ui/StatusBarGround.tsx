import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { create } from 'zustand';

/** The colour of the app's strip behind clock and battery. Who changes it puts it back when something else is in front. */
export const useStripColor = create(() => '#000000');

/** Clock and battery are white on the app's black strip. A page over the whole window covers that, and draws it anew. */
export function StatusBarGround() {
  const { top } = useSafeAreaInsets();
  return <View style={{ height: top, backgroundColor: '#000000' }} />;
}

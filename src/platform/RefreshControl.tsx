import { type PropsWithChildren, useState } from 'react';
import { RefreshControl as PhoneControl, type StyleProp, type ViewStyle } from 'react-native';
import { useCovered } from './useCovered';

/** The scroll view that it is given to hands it `style` and `children`. */
export interface RefreshControlProps extends PropsWithChildren {
  refreshing: boolean;
  onRefresh: () => void;
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** Pull to refresh, for a scroll view's `refreshControl`. */
export function RefreshControl({ color, refreshing, ...props }: RefreshControlProps) {
  const covered = useCovered();
  const [left, setLeft] = useState(false);
  // Out of sight an iPhone neither stops nor starts its spinner: it goes with the screen, and this refresh stays without.
  const leaves = refreshing && (covered || left);
  if (left !== leaves) setLeft(leaves);
  return <PhoneControl {...props} refreshing={refreshing && !leaves} colors={[color]} tintColor={color} />;
}

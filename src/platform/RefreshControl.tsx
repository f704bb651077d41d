import type { PropsWithChildren } from 'react';
import { RefreshControl as PhoneControl, type StyleProp, type ViewStyle } from 'react-native';

/** The scroll view that it is given to hands it `style` and `children`. */
export interface RefreshControlProps extends PropsWithChildren {
  refreshing: boolean;
  onRefresh: () => void;
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** Pull to refresh, for a scroll view's `refreshControl`. */
export const RefreshControl = ({ color, ...props }: RefreshControlProps) => (
  <PhoneControl {...props} colors={[color]} tintColor={color} />
);

import { FlatList } from 'react-native';
import { direction } from './direction';
import type { HorizontalList as Phone } from './HorizontalList';

export const HorizontalList: typeof Phone = (props) => (
  <FlatList
    horizontal
    showsHorizontalScrollIndicator={false}
    onEndReachedThreshold={0.5}
    {...props}
    // From right to left a browser counts below zero: the list would neither draw on nor notice its end.
    initialNumToRender={direction.isRTL ? props.data?.length : props.initialNumToRender}
    onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
      if (contentOffset.x < 0 && contentSize.width + contentOffset.x < 1.5 * layoutMeasurement.width)
        props.onEndReached?.();
    }}
  />
);

import { FlatList, type FlatListProps } from 'react-native';

export interface HorizontalListProps<Item> extends Omit<FlatListProps<Item>, 'onEndReached' | 'onScroll'> {
  /** Half a screen before the end; may be called more than once. */
  onEndReached?: () => void;
}

/** Rows side by side that are drawn, or come in pages, as one scrolls. */
export const HorizontalList = <Item,>(props: HorizontalListProps<Item>) => (
  <FlatList horizontal showsHorizontalScrollIndicator={false} onEndReachedThreshold={0.5} {...props} />
);

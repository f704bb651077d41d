import type { RefObject } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

export interface PagingOptions {
  scroll: RefObject<ScrollView | null>;
  pageHeight: number;
  /** Off while it is locked or another screen lies over it. */
  enabled: boolean;
  /** The user sets out for another page, whether there is one or not. */
  onSwipe: () => void;
}

/** The properties that make a vertical scroll view move one page at a time. */
export const usePaging = ({ pageHeight, onSwipe }: PagingOptions): ScrollViewProps => ({
  // Android cuts the interval down to whole pixels: a rounding error would cost one on every page.
  snapToInterval: pageHeight + 0.001,
  disableIntervalMomentum: true,
  decelerationRate: 'fast',
  overScrollMode: 'never',
  scrollsToTop: false,
  onScrollBeginDrag: onSwipe,
});

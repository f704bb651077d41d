import { useEffect, useEffectEvent } from 'react';
import { followPages } from './browser/followPages';
import type { usePaging as phone } from './paging';

/** A browser's own snapping creeps for most of a second, lets a hard flick skip a page, and sends a wheel's notch back. */
export const usePaging: typeof phone = ({ scroll, pageHeight, enabled, onSwipe }) => {
  const swiped = useEffectEvent(onSwipe);
  useEffect(() => {
    if (enabled) return followPages(scroll.current!.getScrollableNode(), pageHeight, () => swiped());
  }, [scroll, pageHeight, enabled]);
  return {};
};

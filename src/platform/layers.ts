import { useEffect } from 'react';

/** How many an iPhone holds over the screens: open modals, a video in full screen, and pages of its own such as the photo picker. */
let open = 0;

export function countLayer(change: 1 | -1) {
  open += change;
}

export function useLayer(shown: boolean) {
  useEffect(() => {
    if (!shown) return;
    countLayer(1);
    return () => countLayer(-1);
  }, [shown]);
}

export const isOnlyLayer = () => open === 1;

/** Counts a page of the phone's own until it has its answer. */
export function asLayer<Answer>(page: Promise<Answer>) {
  countLayer(1);
  return page.finally(() => countLayer(-1));
}

import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import type { usePaging as phone } from './paging';
import { wheelTurns } from './browser/wheelTurns';

const keys: Record<string, number | undefined> = { ArrowDown: 1, PageDown: 1, ArrowUp: -1, PageUp: -1 };

/** Whether something inside a page, such as a long text, scrolls by itself. */
function scrollsItself(target: Element, box: Element) {
  for (let inner: Element | null = target; inner && inner !== box; inner = inner.parentElement)
    if (inner.scrollHeight > inner.clientHeight + 1 && getComputedStyle(inner).overflowY === 'auto') return true;
  return false;
}

/** A finger is left to the browser's own snapping; by itself a wheel or a key would move a little and snap back. */
export const usePaging: typeof phone = ({ scroll, pageHeight, enabled, onSwipe }) => {
  const swiped = useEffectEvent(onSwipe);

  useEffect(() => {
    if (!enabled) return;
    const box: HTMLElement = scroll.current!.getScrollableNode();
    const turns = wheelTurns();
    /** Where it is moving to: a second step counts from there. */
    let heading: number | undefined;

    const step = (by: number) => {
      const now = Math.round(box.scrollTop / pageHeight);
      const last = Math.round(box.scrollHeight / pageHeight) - 1;
      // A key that is held down doesn't run ahead of what is drawn.
      heading = Math.max(0, now - 2, Math.min((heading ?? now) + by, now + 2, last));
      box.scrollTo({ top: heading * pageHeight, behavior: 'smooth' });
      swiped();
    };
    const onWheel = (event: WheelEvent) => {
      if (event.ctrlKey || scrollsItself(event.target as Element, box)) return;
      event.preventDefault();
      if (turns(event.deltaMode ? event.deltaY * 40 : event.deltaY, event.timeStamp)) step(Math.sign(event.deltaY));
    };
    const onKey = (event: KeyboardEvent) => {
      const by = keys[event.key];
      if (!by || event.altKey || event.metaKey || document.querySelector('[aria-modal=true]')) return;
      event.preventDefault();
      step(by);
    };
    const onTouch = () => {
      heading = undefined;
      swiped();
    };
    const onRest = () => {
      if (heading === Math.round(box.scrollTop / pageHeight)) heading = undefined;
    };

    const listening = new AbortController();
    const { signal } = listening;
    box.addEventListener('wheel', onWheel, { signal, passive: false });
    box.addEventListener('touchstart', onTouch, { signal, passive: true });
    box.addEventListener('scrollend', onRest, { signal });
    window.addEventListener('keydown', onKey, { signal });
    return () => listening.abort();
  }, [scroll, pageHeight, enabled]);

  return { scroll: { style: styles.scroll }, page: styles.page };
};

const styles = StyleSheet.create({
  scroll: {
    scrollSnapType: 'y mandatory',
    overscrollBehavior: 'contain',
    outlineStyle: 'solid',
    outlineWidth: 0,
  } as ViewStyle,
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
});

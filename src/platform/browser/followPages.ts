import { wheelTurns } from './wheelTurns';

/** Milliseconds from letting go to standing still. */
const GLIDE = 260;
/** Pixels a millisecond from which letting go is a flick, however short the way. */
const FLICK = 0.3;
/** The part of a page that a slow finger has to drag. */
const FAR = 0.3;
/** Pixels that a tap may slip. */
const SLIP = 6;

const keys: Record<string, number | undefined> = { ArrowDown: 1, PageDown: 1, ArrowUp: -1, PageUp: -1 };

/** Whether something inside a page, such as a long text, scrolls by itself. */
function scrollsItself(target: EventTarget | null, box: Element) {
  for (let inner = target as Element | null; inner && inner !== box; inner = inner.parentElement)
    if (inner.scrollHeight > inner.clientHeight + 1 && getComputedStyle(inner).overflowY === 'auto') return true;
  return false;
}

/** Moves `box` one page for each swipe, turn of the wheel or arrow key. Gives back the function that stops. */
export function followPages(box: HTMLElement, pageHeight: number, onSwipe: () => void) {
  const listening = new AbortController();
  const { signal } = listening;
  const turns = wheelTurns();
  const nearest = () => Math.round(box.scrollTop / pageHeight);
  /** Where it is gliding to: a second swipe counts from there. */
  let heading: number | undefined;
  let frame = 0;
  let finger: AbortController | undefined;

  function glideTo(page: number) {
    cancelAnimationFrame(frame);
    // A key that is held down doesn't run ahead of what is drawn.
    const last = Math.min(Math.round(box.scrollHeight / pageHeight) - 1, nearest() + 2);
    heading = Math.max(0, nearest() - 2, Math.min(page, last));
    const [from, to, began] = [box.scrollTop, heading * pageHeight, performance.now()];
    const move = () => {
      const left = Math.max(0, 1 - (performance.now() - began) / GLIDE);
      box.scrollTop = to - (to - from) * left ** 3;
      if (left) frame = requestAnimationFrame(move);
      else heading = undefined;
    };
    frame = requestAnimationFrame(move);
  }

  function step(by: number) {
    glideTo((heading ?? nearest()) + by);
    onSwipe();
  }

  function onTouch({ target, touches, timeStamp }: TouchEvent) {
    if (touches.length > 1 || !target || scrollsItself(target, box)) return;
    const page = heading ?? nearest();
    const startY = touches[0].clientY;
    let path = [{ y: startY, at: timeStamp }];
    let startTop: number | undefined;

    const drag = (event: Event) => {
      const y = (event as TouchEvent).touches[0].clientY;
      if (event.cancelable) event.preventDefault();
      path = [
        ...path.filter(({ at }, index) => event.timeStamp - at < 80 || index === path.length - 1),
        { y, at: event.timeStamp },
      ];
      if (startTop === undefined && Math.abs(y - startY) < SLIP) return;
      cancelAnimationFrame(frame);
      startTop ??= box.scrollTop;
      box.scrollTop = Math.max((page - 1) * pageHeight, Math.min(startTop + startY - y, (page + 1) * pageHeight));
    };
    const release = (event: Event) => {
      finger?.abort();
      finger = undefined;
      if (startTop === undefined) return;
      const endY = path.at(-1)!.y;
      const speed = (path[0].y - endY) / Math.max(1, event.timeStamp - path[0].at);
      const way = startY - endY;
      // A flick against the way that was dragged takes it back.
      const turned = Math.abs(speed) > FLICK ? speed * way > 0 : Math.abs(way) > FAR * pageHeight;
      heading = page;
      step(turned ? Math.sign(way) : 0);
    };

    finger?.abort();
    finger = new AbortController();
    // On the touched element itself: it hears to the end, also when it has left the page meanwhile.
    target.addEventListener('touchmove', drag, { signal: finger.signal, passive: false });
    target.addEventListener('touchend', release, { signal: finger.signal });
    target.addEventListener('touchcancel', release, { signal: finger.signal });
  }

  function onWheel(event: WheelEvent) {
    if (event.ctrlKey || scrollsItself(event.target, box)) return;
    event.preventDefault();
    if (turns(event.deltaMode ? event.deltaY * 40 : event.deltaY, event.timeStamp)) step(Math.sign(event.deltaY));
  }

  function onKey(event: KeyboardEvent) {
    const by = keys[event.key];
    if (!by || event.altKey || event.metaKey || document.querySelector('[aria-modal=true]')) return;
    event.preventDefault();
    step(by);
  }

  /** The browser scrolls too: at the space bar, and to show what has got the focus. */
  function onRest() {
    if (!finger && heading === undefined && Math.abs(box.scrollTop - nearest() * pageHeight) > 1) glideTo(nearest());
  }

  box.addEventListener('touchstart', onTouch, { signal, passive: false });
  box.addEventListener('wheel', onWheel, { signal, passive: false });
  box.addEventListener('scrollend', onRest, { signal });
  window.addEventListener('keydown', onKey, { signal });
  return () => {
    listening.abort();
    finger?.abort();
    cancelAnimationFrame(frame);
  };
}

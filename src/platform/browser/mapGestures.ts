import type { Spot } from './drawCity';

/** Pixels from the element's middle, and how much larger it gets. */
interface Move {
  from: Spot;
  to: Spot;
  factor: number;
}

/** Dragging, pinching, the wheel and a double click. Gives back the way to stop. */
export function followGestures(element: HTMLElement, onMove: (move: Move) => void) {
  const stop = new AbortController();
  const options = { signal: stop.signal, passive: false };
  const fingers = new Map<number, Spot>();

  function spotOf({ clientX, clientY }: MouseEvent): Spot {
    const { left, top, width, height } = element.getBoundingClientRect();
    return { x: clientX - left - width / 2, y: clientY - top - height / 2 };
  }

  function grip() {
    const [a, b = a] = fingers.values();
    return { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2, spread: Math.hypot(a.x - b.x, a.y - b.y) || 1 };
  }

  function press(event: PointerEvent) {
    element.setPointerCapture(event.pointerId);
    fingers.set(event.pointerId, spotOf(event));
  }

  function move(event: PointerEvent) {
    if (!fingers.has(event.pointerId)) return;
    const from = grip();
    fingers.set(event.pointerId, spotOf(event));
    const to = grip();
    onMove({ from, to, factor: to.spread / from.spread });
  }

  function zoom(event: MouseEvent, factor: number) {
    event.preventDefault();
    onMove({ from: spotOf(event), to: spotOf(event), factor });
  }

  element.addEventListener('pointerdown', press, options);
  element.addEventListener('pointermove', move, options);
  element.addEventListener('lostpointercapture', (event) => fingers.delete(event.pointerId), options);
  element.addEventListener('wheel', (event) => zoom(event, Math.exp(-event.deltaY / 400)), options);
  element.addEventListener('dblclick', (event) => zoom(event, 2), options);
  return () => stop.abort();
}

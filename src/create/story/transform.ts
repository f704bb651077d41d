// These run on the thread that follows the fingers.

export interface Point {
  x: number;
  y: number;
}

/** Where something stands: moved by so many points, scaled, and turned by so many radians. */
export interface Transform extends Point {
  s: number;
  r: number;
}

export const UNMOVED: Transform = { x: 0, y: 0, s: 1, r: 0 };

const MAX_SCALE = 4;
/** A touch that travels no further is a tap. */
const TAP = 6;

/** How things stood when a finger last came or went. */
export interface Grip {
  fingers: Point[];
  from: Transform;
}

export function scaledWithin(scale: number, minScale: number) {
  'worklet';
  return Math.min(MAX_SCALE, Math.max(minScale, scale));
}

function lineOf([first, second]: Point[]) {
  'worklet';
  const [across, down] = [second.x - first.x, second.y - first.y];
  return { length: Math.hypot(across, down), angle: Math.atan2(down, across) };
}

/** One finger drags; two scale and turn. `moved` is off while it may still be a tap. */
export function follow({ fingers: before, from }: Grip, fingers: Point[], minScale: number) {
  'worklet';
  if (before.length > 1 && fingers.length > 1) {
    const [start, now] = [lineOf(before), lineOf(fingers)];
    const s = scaledWithin((from.s * now.length) / Math.max(start.length, 1), minScale);
    return { to: { ...from, s, r: from.r + now.angle - start.angle }, moved: true };
  }
  const [dx, dy] = [fingers[0].x - before[0].x, fingers[0].y - before[0].y];
  return { to: { ...from, x: from.x + dx, y: from.y + dy }, moved: Math.abs(dx) + Math.abs(dy) > TAP };
}

/** A view as it was laid out, before its transform. */
export interface Box extends Point {
  width: number;
  height: number;
}

/** What a finger needs. */
const TOUCH = 44;

export function covers(box: Box, { x, y, s, r }: Transform, point: Point) {
  'worklet';
  const [dx, dy] = [point.x - (box.x + box.width / 2 + x), point.y - (box.y + box.height / 2 + y)];
  const [along, across] = [dx * Math.cos(r) + dy * Math.sin(r), dy * Math.cos(r) - dx * Math.sin(r)];
  return (
    Math.abs(along) <= Math.max(TOUCH, box.width * s) / 2 && Math.abs(across) <= Math.max(TOUCH, box.height * s) / 2
  );
}

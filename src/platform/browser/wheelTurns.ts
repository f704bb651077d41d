/** Milliseconds without an event that end a movement, and between two pages of one that goes on. */
const PAUSE = 100;
const PAGE_TIME = 350;

/**
 * Says of each wheel event whether it turns a page. A trackpad sends dozens for one flick and lets them die away: that is
 * one page. A wheel that keeps spinning, or a new flick into the old one, turns more.
 */
export function wheelTurns() {
  let last = { at: -Infinity, delta: 0 };
  let turnedAt: number | undefined;
  return (delta: number, at: number) => {
    if (at - last.at > PAUSE || delta * last.delta < 0) turnedAt = undefined;
    const size = Math.abs(delta);
    const pushed = size >= 50 && size >= Math.abs(last.delta);
    const turns = turnedAt === undefined ? size >= 4 : pushed && at - turnedAt > PAGE_TIME;
    last = { at, delta };
    if (turns) turnedAt = at;
    return turns;
  };
}

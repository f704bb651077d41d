/** Numbers that look thrown, and are the same at every start. */
export function dice(seed: number) {
  let state = (seed * 2654435761) >>> 0 || 1;
  const roll = (from = 0, to = 1) => {
    state ^= state << 13;
    state >>>= 0;
    state ^= state >>> 17;
    state ^= state << 5;
    state >>>= 0;
    return from + (state / 4294967296) * (to - from);
  };
  return Object.assign(roll, {
    /** A whole number, the last one not included. */
    below: (end: number) => Math.floor(roll(0, end)),
    pick: <Item>(items: readonly Item[]) => items[Math.floor(roll(0, items.length))],
    some<Item>(items: readonly Item[], count: number) {
      const left = [...items];
      return Array.from(
        { length: Math.min(count, left.length) },
        () => left.splice(Math.floor(roll(0, left.length)), 1)[0],
      );
    },
  });
}
export type Dice = ReturnType<typeof dice>;

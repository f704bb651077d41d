let stopHeard: (() => void) | undefined;

/**
 * The app's videos and its one sound give way to each other: an iPhone and a browser play them all at once. Whoever begins
 * to be heard says how it stops.
 */
export const oneSound = {
  begin(stop: () => void) {
    if (stopHeard === stop) return;
    const stopFormer = stopHeard;
    stopHeard = stop;
    stopFormer?.();
  },
  end(stop: () => void) {
    if (stopHeard === stop) stopHeard = undefined;
  },
};

import type { keyboard as phone } from './keyboard';

/** A browser doesn't tell when its keyboard comes up, and makes room for it by itself. */
export const keyboard: typeof phone = { listen: () => () => undefined };

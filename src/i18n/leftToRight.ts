import { direction } from '#/platform/direction';

/** Keeps a range or a signed number in its order where lines run from the right. */
export const leftToRight = (text: string) => (direction.isRTL ? `\u2066${text}\u2069` : text);

import { direction } from '#/platform/direction';

/** Begins a line that starts with a name: else that name's letters decide in which direction the whole line runs. */
export const lineStart = direction.isRTL ? '\u200f' : '\u200e';

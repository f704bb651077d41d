import type { DodovuPost } from '../records';

const WHITE = '#ffffff';

/** The colours that a text post lies on, two at least; none for a plain text. */
export function groundOf(colors: DodovuPost['xbackgroundcolor']): [string, string, ...string[]] | undefined {
  const named = (Array.isArray(colors) ? colors : (colors ?? '').split(','))
    .map((color) => color.trim())
    .filter(Boolean);
  const [first = WHITE, second = first, ...others] = named;
  const plain = [first, second].every((color) => color.toLowerCase() === WHITE);
  return plain ? undefined : [first, second, ...others];
}

/** How bright a colour looks, from 0 to 1. Colours without digits count as dark. */
function brightness(color: string) {
  const [red, green, blue] = (/^#(..)(..)(..)/.exec(color) ?? []).slice(1).map((digits) => parseInt(digits, 16));
  return (0.299 * red + 0.587 * green + 0.114 * blue) / 255 || 0;
}

/** White text, as its author wrote it, unless the ground is too light for that. */
export const isLight = (ground: string[]) =>
  ground.reduce((sum, color) => sum + brightness(color), 0) / ground.length > 0.71;

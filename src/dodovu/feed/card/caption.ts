import { processColor } from 'react-native';
import type { DodovuPost } from '../records';

const WHITE = '#ffffff';

/** The colours that a text post lies on, two at least; none for a plain text. */
export function backgroundOf(colors: DodovuPost['xbackgroundcolor']): [string, string, ...string[]] | undefined {
  const named = (Array.isArray(colors) ? colors : (colors ?? '').split(','))
    .map((color) => color.trim())
    // A phone's gradient crashes on a text that is no colour.
    .filter((color) => typeof processColor(color) === 'number');
  const [first = WHITE, second = first, ...others] = named;
  const plain = [first, second].every((color) => color.toLowerCase() === WHITE);
  return plain ? undefined : [first, second, ...others];
}

/** How bright a colour looks, from 0 to 1. Colours without digits count as dark. */
function brightness(color: string) {
  const [red, green, blue] = (/^#(..)(..)(..)/.exec(color) ?? []).slice(1).map((digits) => parseInt(digits, 16));
  return (0.299 * red + 0.587 * green + 0.114 * blue) / 255 || 0;
}

/** White text, as its author wrote it, unless the background is too light for that. */
export const isLight = (background: string[]) =>
  background.reduce((sum, color) => sum + brightness(color), 0) / background.length > 0.71;

/** The smallest and the largest size that a post can be written in. */
const SIZES = { least: 13, usual: 15, most: 30 };

export const captionSize = ({ xfontsize }: DodovuPost) =>
  Math.min(Math.max(xfontsize || SIZES.usual, SIZES.least), SIZES.most);

/** What a colour is used for: each has its own way from light to dark. Icons count as text. */
export type Role = 'surface' | 'text' | 'border';

const names: Record<string, string> = {
  white: 'ffffff',
  black: '000000',
  red: 'ff0000',
  green: '008000',
  blue: '0000ff',
  grey: '808080',
  gray: '808080',
  lightgrey: 'd3d3d3',
  lightgray: 'd3d3d3',
  darkgrey: 'a9a9a9',
  darkgray: 'a9a9a9',
  silver: 'c0c0c0',
  orange: 'ffa500',
  yellow: 'ffff00',
  pink: 'ffc0cb',
  purple: '800080',
  brown: 'a52a2a',
  cyan: '00ffff',
  aqua: '00ffff',
  magenta: 'ff00ff',
  fuchsia: 'ff00ff',
  teal: '008080',
  navy: '000080',
  maroon: '800000',
  olive: '808000',
  lime: '00ff00',
};

/** Red, green, blue from 0 to 255 and alpha from 0 to 1; none for what is in another form, as night colours are. */
function parse(color: string): number[] | undefined {
  const text = color.trim().toLowerCase();
  const digits = names[text] ?? text.replace(/^#/, '');
  if (/^([0-9a-f]{3,4}|[0-9a-f]{6}|[0-9a-f]{8})$/.test(digits)) {
    const pairs = digits.length < 6 ? [...digits].map((digit) => digit + digit) : digits.match(/../g)!;
    const [r, g, b, a = 255] = pairs.map((pair) => parseInt(pair, 16));
    return [r, g, b, a / 255];
  }
  const parts = /^rgba?\((.+)\)$/.exec(text)?.[1].split(',').map(Number);
  return parts && parts.length >= 3 ? [parts[0], parts[1], parts[2], parts[3] ?? 1] : undefined;
}

/** Hue, saturation and lightness, each from 0 to 1. */
function toHsl([red, green, blue]: number[]) {
  const [r, g, b] = [red / 255, green / 255, blue / 255];
  const high = Math.max(r, g, b);
  const low = Math.min(r, g, b);
  const range = high - low;
  const l = (high + low) / 2;
  if (range === 0) return [0, 0, l];
  const s = range / (l > 0.5 ? 2 - high - low : high + low);
  const h = high === r ? (g - b) / range + (g < b ? 6 : 0) : high === g ? (b - r) / range + 2 : (r - g) / range + 4;
  return [h / 6, s, l];
}

function write(h: number, s: number, l: number, a = 1, digits = 1) {
  const hsl = `${(h * 360).toFixed(digits)}, ${(s * 100).toFixed(digits)}%, ${(l * 100).toFixed(digits)}%`;
  return a >= 1 ? `hsl(${hsl})` : `hsla(${hsl}, ${a.toFixed(3)})`;
}

// The first row that fits gives the new lightness. A white card becomes a little lighter than the grey page around it.
const surfaces = [
  [0.97, 0.115],
  [0.93, 0.075],
  [0.88, 0.165],
  [0.82, 0.195],
  [0.74, 0.225],
  [0.55, 0.265],
];
const texts = [
  [0.22, 0.92],
  [0.42, 0.74],
  [0.62, 0.58],
];
const borders = [
  [0.8, 0.2],
  [0.6, 0.26],
];

function lightness(role: Role, l: number) {
  if (role === 'text') return texts.find(([most]) => l <= most)?.[1];
  return (role === 'surface' ? surfaces : borders).find(([least]) => l >= least)?.[1];
}

function derive(role: Role, color: string): string {
  const parsed = parse(color);
  // What shines through lies over something that is dark by itself.
  if (!parsed || parsed[3] < 0.95) return color;
  const [h, s, l] = toHsl(parsed);
  const colorful = s >= 0.3;
  if (colorful && l >= 0.18 && l <= 0.82) return role === 'text' && l < 0.42 ? write(h, s, 0.64, parsed[3]) : color;
  if (colorful && l > 0.82 && role === 'surface') return write(h, 0.32, 0.2);
  const next = lightness(role, l);
  return next === undefined ? color : write(h, s > 0.08 ? Math.min(s, 0.22) : 0, next);
}

const known: Record<Role, Map<string, string>> = { surface: new Map(), text: new Map(), border: new Map() };

/** The colour in which something drawn for the day appears by night; many stay as they are. */
export function nightColor(role: Role, color: string) {
  const found = known[role].get(color);
  if (found !== undefined) return found;
  const derived = derive(role, color);
  known[role].set(color, derived);
  return derived;
}

/**
 * The same colour in a form that night mode leaves alone: for what ends up in a published picture, and for codes that a
 * camera reads.
 */
export function fixedColor(color: string) {
  const parsed = parse(color);
  if (!parsed) return color;
  const [h, s, l] = toHsl(parsed);
  return write(h, s, l, parsed[3], 3);
}

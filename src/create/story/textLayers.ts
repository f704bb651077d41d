import type { TextStyle } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { systemFont } from '#/platform/systemFonts';

export interface StoryTextLayer {
  id: string;
  text: string;
  /** One of `FONTS`. */
  font: string;
  color: string;
  size: number;
  /** The text stands on a box of its colour. */
  background: boolean;
  align: 'center' | 'left' | 'right';
}

export const FONTS: { id: string; name: string; style: TextStyle }[] = [
  { id: 'classic', name: 'Classic', style: { ...systemFont('sans-serif'), fontWeight: '700' } },
  {
    id: 'modern',
    name: 'Modern',
    style: { ...systemFont('sans-serif-condensed'), fontWeight: '700', letterSpacing: 0.5 },
  },
  { id: 'serif', name: 'Serif', style: { ...systemFont('serif'), fontWeight: '700' } },
  { id: 'typewriter', name: 'Typewriter', style: systemFont('monospace') },
  { id: 'light', name: 'Light', style: systemFont('sans-serif-light') },
  { id: 'script', name: 'Script', style: systemFont('cursive') },
  { id: 'casual', name: 'Casual', style: systemFont('casual') },
  {
    id: 'strong',
    name: 'STRONG',
    style: { ...systemFont('sans-serif-black'), fontWeight: '900', textTransform: 'uppercase' },
  },
];

export const COLOURS =
  '#FFFFFF #000000 #FF3B30 #FF9500 #FFCC00 #34C759 #00C7BE #007AFF #AF52DE #FF2D55 #8E8E93 #A2845E'.split(' ');

export const newTextLayer = (text = ''): StoryTextLayer => ({
  id: `t${Date.now()}${Math.random().toString(36).slice(2, 6)}`,
  text,
  font: 'classic',
  color: '#FFFFFF',
  size: 30,
  background: false,
  align: 'center',
});

const fontStyle = (id: string) => (FONTS.find((font) => font.id === id) ?? FONTS[0]).style;

/** Black or white, whichever reads better on a colour. */
export function contrastOn(color: string) {
  const [red, green, blue] = [1, 3, 5].map((at) => parseInt(color.slice(at, at + 2), 16));
  return (299 * red + 587 * green + 114 * blue) / 1000 > 150 ? '#000' : '#fff';
}

/** On the canvas and in the editor's field alike. */
export const textLayerStyle = ({ text, font, size, align, color, background }: StoryTextLayer): TextStyle => ({
  ...fontStyle(font),
  // Arabic letters hold together.
  ...(/[\u0600-\u08ff]/.test(text) && { letterSpacing: 0 }),
  fontSize: size,
  lineHeight: Math.round(size * 1.25),
  textAlign: align,
  ...(background
    ? {
        color: fixedColor(contrastOn(color)),
        backgroundColor: fixedColor(color),
        paddingHorizontal: 10,
        paddingVertical: 4,
        borderRadius: 8,
      }
    : {
        color: fixedColor(color),
        textShadowColor: 'rgba(0,0,0,0.6)',
        textShadowRadius: 4,
        textShadowOffset: { width: 0, height: 1 },
      }),
});

/** The layers after an edit: a known one keeps its place among them, a new one goes on top, a blank one goes away. */
export function withLayer(layers: StoryTextLayer[], edited: StoryTextLayer) {
  const layer = { ...edited, text: edited.text.trimEnd() };
  const all = layers.some(({ id }) => id === layer.id)
    ? layers.map((one) => (one.id === layer.id ? layer : one))
    : [...layers, layer];
  return all.filter(({ text }) => text);
}

export const captionOf = (layers: StoryTextLayer[]) =>
  layers
    .map(({ text }) => text)
    .join('\n')
    .trim();

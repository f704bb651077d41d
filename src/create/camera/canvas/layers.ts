import type { Layer, Picture, Point, Shape, Size } from '#/platform/canvas/scene';

/** What the text editor is opened with, and gives back. */
export interface TextStyle {
  text: string;
  color: string;
  fontSize: number;
  /** "transparent" for none. */
  bgcolor: string;
}

/** `x` and `y` are the left end of its baseline, in points from the canvas's top left corner, in Arabic too. */
export interface CanvasTextLayer extends TextStyle, Point {
  id: string;
}

/** `x` and `y` are its top left corner. */
export interface CanvasSticker extends Point {
  id: string;
  picture: Picture;
  size: number;
}

export const STICKER_SIZE = 100;

/** The texts after "Done". `id` is that of the edited layer, or a new one. A blank text removes its layer. */
export function withText(layers: CanvasTextLayer[], id: string, saved: TextStyle, canvas: Size) {
  // The field takes several lines, a layer is one.
  const text = saved.text.trim().replace(/\s*\n\s*/g, ' ');
  if (!text) return layers.filter((layer) => layer.id !== id);
  if (layers.some((layer) => layer.id === id))
    return layers.map((layer) => (layer.id === id ? { ...layer, ...saved, text } : layer));
  return [...layers, { id, ...saved, text, x: canvas.width / 4, y: canvas.height / 2 }];
}

export const newSticker = (id: string, picture: Picture, canvas: Size): CanvasSticker => ({
  id,
  picture,
  x: (canvas.width - STICKER_SIZE) / 2,
  y: (canvas.height - STICKER_SIZE) / 2,
  size: STICKER_SIZE,
});

export const moved = <Item extends Point & { id: string }>(items: Item[], id: string, { x, y }: Point) =>
  items.map((item) => (item.id === id ? { ...item, x, y } : item));

/** All that the server learns of a sticker. */
export const placeOf = ({ id, x, y, size }: CanvasSticker) => ({ id, x, y, size });

/** What is drawn, and where a finger takes it: `box` counts from the layer's place, as its shapes do. */
export interface Touchable extends Layer {
  box: Point & Size;
}

/** `width` is that of the text in `font`. */
export function drawnText(layer: CanvasTextLayer, font: string, width: number): Touchable {
  const { id, x, y, text, color, fontSize, bgcolor } = layer;
  const around = { x: -12, width: width + 24, height: 1.2 * fontSize };
  const pill: Shape = { kind: 'box', ...around, y: -0.85 * fontSize, radius: 10, color: bgcolor };
  const line: Shape = { kind: 'text', text, font, size: fontSize, color };
  const shapes = bgcolor === 'transparent' ? [line] : [pill, line];
  return { id, x, y, shapes, box: { ...around, y: -0.8 * fontSize } };
}

export const drawnSticker = ({ id, x, y, picture, size }: CanvasSticker): Touchable => ({
  id,
  x,
  y,
  shapes: [{ kind: 'picture', picture, width: size, height: size }],
  box: { x: 0, y: 0, width: size, height: size },
});

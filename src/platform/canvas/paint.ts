import type { SkCanvas, SkImage, SkPicture } from '@shopify/react-native-skia';
import { fitted, type Lettering, type Point, readsRightToLeft, type Scene, type Shape } from './scene';
import { FilterMode, MipmapMode, Skia, TextAlign, TextDirection } from './skia';

export const fonts = Skia.TypefaceFontProvider.Make();

const { Linear } = FilterMode;
const [smooth, plain] = [MipmapMode.Linear, MipmapMode.None];

/** Wider than any line that is typed. */
const ENDLESS = 100_000;

/** A paragraph, as Skia's plain text neither joins Arabic nor has emoji. */
export function paragraphOf({ text, font, size }: Lettering, color = 'white') {
  const textDirection = readsRightToLeft(text) ? TextDirection.RTL : TextDirection.LTR;
  const paragraph = Skia.ParagraphBuilder.Make({ textDirection, textAlign: TextAlign.Left }, fonts)
    .pushStyle({ color: Skia.Color(color), fontFamilies: [font], fontSize: size, fontStyle: { weight: 700 } })
    .addText(text)
    .build();
  paragraph.layout(ENDLESS);
  return paragraph;
}

export function record(draw: (canvas: SkCanvas) => void) {
  'worklet';
  const recorder = Skia.PictureRecorder();
  // Without bounds it would begin at 0, and a text stands above its layer's place.
  draw(recorder.beginRecording({ x: -ENDLESS, y: -ENDLESS, width: 2 * ENDLESS, height: 2 * ENDLESS }));
  return recorder.finishRecordingAsPicture();
}

function drawShape(canvas: SkCanvas, shape: Shape) {
  if (shape.kind === 'text') {
    const paragraph = paragraphOf(shape, shape.color);
    paragraph.paint(canvas, 0, -(paragraph.getLineMetrics()[0]?.baseline ?? 0));
  } else if (shape.kind === 'box') {
    const { x, y, width, height, radius } = shape;
    const paint = Skia.Paint();
    paint.setColor(Skia.Color(shape.color));
    canvas.drawRRect({ rect: { x, y, width, height }, rx: radius, ry: radius }, paint);
  } else {
    const { picture, width, height } = shape;
    const whole = { x: 0, y: 0, width: picture.width, height: picture.height };
    canvas.drawImageRectOptions(picture.pixels as SkImage, whole, { x: 0, y: 0, width, height }, Linear, smooth);
  }
}

/** A scene as the UI thread takes it. Its layers are recorded beforehand, so that a frame lays out no text. */
export interface Drawing extends Omit<Scene, 'layers'> {
  layers: (Point & { id: string; recorded: SkPicture })[];
}

export const drawingOf = ({ layers = [], ...scene }: Scene): Drawing => ({
  ...scene,
  layers: layers.map(({ shapes, ...layer }) => ({
    ...layer,
    recorded: record((canvas) => shapes.forEach((shape) => drawShape(canvas, shape))),
  })),
});

export interface Frame {
  image: SkImage;
  /** In degrees: a phone stores an upright clip lying on its side. */
  rotation: number;
}

function drawMedia(canvas: SkCanvas, drawing: Drawing, { image, rotation }: Frame) {
  'worklet';
  const { width, height, matrix, contain, clip } = drawing;
  const whole = { x: 0, y: 0, width: image.width(), height: image.height() };
  const { width: across, height: down } = fitted(
    whole,
    rotation % 180 ? { width: height, height: width } : { width, height },
    contain,
  );
  const paint = Skia.Paint();
  paint.setColorFilter(Skia.ColorFilter.MakeMatrix(matrix));
  canvas.save();
  canvas.translate(width / 2, height / 2);
  canvas.rotate(rotation, 0, 0);
  const place = { x: -across / 2, y: -down / 2, width: across, height: down };
  canvas.drawImageRectOptions(image, whole, place, Linear, clip ? plain : smooth, paint);
  canvas.restore();
}

export function paint(canvas: SkCanvas, drawing: Drawing, frame?: Frame, dragged?: Record<string, Point>) {
  'worklet';
  const media = drawing.photo ? { image: drawing.photo.pixels as SkImage, rotation: 0 } : frame;
  if (media) drawMedia(canvas, drawing, media);
  for (const layer of drawing.layers) {
    const { x, y } = dragged?.[layer.id] ?? layer;
    canvas.save();
    canvas.translate(x, y);
    canvas.drawPicture(layer.recorded);
    canvas.restore();
  }
}

import { fitted, type Layer, type Lettering, type Picture, type Point, readsRightToLeft, type Size } from './scene';

export type Pen = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D;

export function letter(pen: Pen, { text, font, size }: Lettering) {
  pen.font = `700 ${size}px "${font}", sans-serif`;
  pen.direction = readsRightToLeft(text) ? 'rtl' : 'ltr';
  pen.textAlign = 'left';
}

function drawPicture(pen: Pen, { pixels }: Picture, { x, y, width, height }: Point & Size) {
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(pixels as ImageBitmap, x, y, width, height);
}

export const paintPhoto = (pen: Pen, photo: Picture, frame: Size) => drawPicture(pen, photo, fitted(photo, frame));

export function paintLayers(pen: Pen, layers: Layer[], dragged?: Record<string, Point>) {
  for (const layer of layers) {
    const { x, y } = dragged?.[layer.id] ?? layer;
    for (const shape of layer.shapes) {
      if (shape.kind === 'picture') {
        drawPicture(pen, shape.picture, { ...shape, x, y });
        continue;
      }
      pen.fillStyle = shape.color;
      if (shape.kind === 'text') {
        letter(pen, shape);
        pen.fillText(shape.text, x, y);
      } else {
        pen.beginPath();
        pen.roundRect(x + shape.x, y + shape.y, shape.width, shape.height, shape.radius);
        pen.fill();
      }
    }
  }
}

/** Passes pixels through a colour matrix, in place. Not every browser has filters for a canvas that is saved. */
export function applyMatrix(pixels: Uint8ClampedArray, m: number[]) {
  for (let at = 0; at < pixels.length; at += 4) {
    const r = pixels[at];
    const g = pixels[at + 1];
    const b = pixels[at + 2];
    const a = pixels[at + 3];
    for (let channel = 0, row = 0; channel < 4; channel += 1, row += 5)
      pixels[at + channel] = m[row] * r + m[row + 1] * g + m[row + 2] * b + m[row + 3] * a + m[row + 4] * 255;
  }
}

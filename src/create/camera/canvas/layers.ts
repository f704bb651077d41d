export interface CanvasTextLayer {
  id: string;
  text: string;
  color: string;
  fontSize: number;
  /** "transparent" for none. */
  bgcolor: string;
  /** Where the baseline starts, in points from the canvas's top left corner, in Arabic too. */
  x: number;
  y: number;
}

/** What the server learns of a sticker. */
export interface StickerPlace {
  id: string;
  x: number;
  y: number;
  size: number;
}

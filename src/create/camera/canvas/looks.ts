export interface ColorMatrixFilter {
  id: string;
  name: string;
  /** Four rows for the new red, green, blue and alpha: the weights of the old four, then an offset, all from 0 to 1. */
  matrix: number[];
}

type Row = [number, number, number, number, number];

function look(id: string, name: string, red: Row, green: Row, blue: Row, alpha: Row = [0, 0, 0, 1, 0]) {
  return { id, name, matrix: [...red, ...green, ...blue, ...alpha] };
}

// The first of each table changes nothing: an editor starts with it.

export const PHOTO_FILTERS: ColorMatrixFilter[] = [
  look('1', 'Normal', [1, 0, 0, 0, 0], [0, 1, 0, 0, 0], [0, 0, 1, 0, 0]),
  look('2', 'Fade', [1, 0, 0, 0, 0.1], [0, 1, 0, 0, 0.1], [0, 0, 1, 0, 0.1], [0, 0, 0, 0.8, 0]),
  look('3', 'Fade Warm', [1.1, 0, 0, 0, 0.1], [0, 1, 0, 0, 0.05], [0, 0, 0.9, 0, 0.05]),
  look('4', 'Fade Cool', [0.9, 0, 0, 0, 0.05], [0, 1, 0, 0, 0.05], [0, 0, 1.2, 0, 0.1]),
  look('5', 'Simple', [1.1, 0, 0, 0, 0], [0, 1.1, 0, 0, 0], [0, 0, 1.1, 0, 0]),
  look('6', 'Simple Warm', [1.2, 0, 0, 0, 0], [0, 1.1, 0, 0, 0], [0, 0, 0.9, 0, 0]),
  look('7', 'Simple Cool', [0.9, 0, 0, 0, 0], [0, 1.1, 0, 0, 0], [0, 0, 1.3, 0, 0]),
  look('8', 'Boost', [1.3, 0, 0, 0, -0.1], [0, 1.3, 0, 0, -0.1], [0, 0, 1.3, 0, -0.1]),
  look('9', 'Boost Warm', [1.4, 0, 0, 0, -0.1], [0, 1.2, 0, 0, -0.1], [0, 0, 1, 0, -0.1]),
  look('10', 'Boost Cool', [1, 0, 0, 0, -0.1], [0, 1.2, 0, 0, -0.1], [0, 0, 1.5, 0, -0.1]),
  look('11', 'Graphite', [0.3, 0.3, 0.3, 0, 0], [0.3, 0.3, 0.3, 0, 0], [0.3, 0.3, 0.3, 0, 0]),
  look('12', 'Hyper', [1.5, 0, 0, 0, -0.2], [0, 1.5, 0, 0, -0.2], [0, 0, 1.5, 0, -0.2]),
  look('13', 'Rosy', [1.3, 0, 0, 0, 0.1], [0, 1.1, 0, 0, 0], [0, 0, 1.2, 0, 0.1]),
  look('14', 'Emerald', [0.9, 0, 0, 0, 0], [0, 1.3, 0, 0, 0.1], [0, 0, 1.1, 0, 0]),
  look('15', 'Midnight', [0.5, 0, 0, 0, 0], [0, 0.5, 0, 0, 0], [0, 0, 0.9, 0, 0]),
  look('16', 'Los Angeles', [1.2, 0, 0.1, 0, 0.05], [0, 1, 0, 0, 0.05], [0, 0, 0.9, 0, 0.05]),
  look('17', 'Beauty', [1.1, 0, 0, 0, 0.1], [0, 1.1, 0, 0, 0.1], [0, 0, 1, 0, 0.05]),
  look('18', 'Soft Glow', [1, 0, 0, 0, 0.05], [0, 1, 0, 0, 0.05], [0, 0, 1, 0, 0.05]),
];

export const VIDEO_FILTERS: ColorMatrixFilter[] = [
  look('normal', 'Normal', [1, 0, 0, 0, 0], [0, 1, 0, 0, 0], [0, 0, 1, 0, 0]),
  look('warm', 'Warm', [1.1, 0, 0, 0, 0.05], [0, 1, 0, 0, 0.02], [0, 0, 0.9, 0, 0]),
  look('cool', 'Cool', [0.9, 0, 0, 0, 0], [0, 1, 0, 0, 0], [0, 0, 1.1, 0, 0.05]),
  look('vintage', 'Vintage', [0.95, 0.05, 0, 0, 0.03], [0.35, 0.65, 0, 0, 0.15], [0.15, 0.25, 0.6, 0, 0.05]),
  look('dramatic', 'Dramatic', [1.3, -0.1, 0, 0, 0], [-0.1, 1.3, 0, 0, 0], [0, 0, 1.3, 0, 0]),
  look('fade', 'Fade', [0.85, 0, 0, 0, 0.1], [0, 0.85, 0, 0, 0.1], [0, 0, 0.85, 0, 0.1]),
];

export const PREVIEW_FILTERS: ColorMatrixFilter[] = [
  look('1', 'Normal', [1, 0, 0, 0, 0], [0, 1, 0, 0, 0], [0, 0, 1, 0, 0]),
  look('2', 'Warm', [1, 0, 0, 0, 0.1], [0, 1, 0, 0, 0.05], [0, 0, 0.8, 0, 0]),
  look('3', 'Cool', [0.8, 0, 0, 0, 0], [0, 0.9, 0, 0, 0], [0, 0, 1.2, 0, 0.1]),
  look('4', 'B&W', [0.21, 0.72, 0.07, 0, 0], [0.21, 0.72, 0.07, 0, 0], [0.21, 0.72, 0.07, 0, 0]),
];

import type { FilterFunction } from 'react-native';

// Each of these has three rows of three: how much of red, green and blue goes into red, into green and into blue.
// The numbers are those of the CSS filter functions, so a photo gets the same look as a video does from its style.
const SAME = [1, 0, 0, 0, 1, 0, 0, 0, 1];
const GREY = [0.213, 0.715, 0.072, 0.213, 0.715, 0.072, 0.213, 0.715, 0.072];
const SEPIA = [0.393, 0.769, 0.189, 0.349, 0.686, 0.168, 0.272, 0.534, 0.131];
const QUARTER_TURN = [-0.213, -0.715, 0.928, 0.143, 0.14, -0.283, -0.787, 0.715, 0.072];

const between = (from: number[], to: number[], part: number) =>
  from.map((weight, at) => weight + (to[at] - weight) * part);
const scaled = (factor: number) => SAME.map((weight) => weight * factor);

const matrix = (weights: number[], offset = 0) => [
  ...[0, 3, 6].flatMap((row) => [...weights.slice(row, row + 3), 0, offset]),
  ...[0, 0, 0, 1, 0],
];

const matrices: Record<string, (amount: number) => number[]> = {
  brightness: (amount) => matrix(scaled(amount)),
  contrast: (amount) => matrix(scaled(amount), (1 - amount) / 2),
  saturate: (amount) => matrix(between(GREY, SAME, amount)),
  grayscale: (amount) => matrix(between(SAME, GREY, amount)),
  sepia: (amount) => matrix(between(SAME, SEPIA, amount)),
  hueRotate(degrees) {
    const angle = (degrees * Math.PI) / 180;
    return matrix(
      between(GREY, SAME, Math.cos(angle)).map((weight, at) => weight + QUARTER_TURN[at] * Math.sin(angle)),
    );
  },
};

/** One 4 × 5 matrix for each step. They aren't multiplied into one: what a step burns out stays burnt out. */
export const colorMatrices = (steps: FilterFunction[]) =>
  steps.flatMap((step) => Object.entries(step)).map(([name, amount]) => matrices[name](parseFloat(String(amount))));

import { expect, test } from 'vitest';
import { adjustFilters, NEUTRAL_ADJUST } from './adjust';
import { colorMatrices } from './colorMatrix';
import { COLOURS, contrastOn, newTextLayer, withLayer } from './textLayers';
import { covers, follow, UNMOVED } from './transform';

test.each([
  [{}, []],
  [{ brightness: 1.2, warmth: -0.5 }, [{ brightness: 1.2 }, { hueRotate: '-12deg' }]],
  [{ warmth: 0.5, saturate: 0, contrast: 1.6 }, [{ contrast: 1.6 }, { saturate: 0 }, { sepia: 0.225 }]],
])('the adjustments %j are the filters %j', (values, filters) => {
  expect(adjustFilters({ ...NEUTRAL_ADJUST, ...values })).toEqual(filters);
});

test.each([
  [{ brightness: 0.5 }, [100, 50, 25]],
  [{ contrast: 0.5 }, [164, 114, 89]],
  [{ grayscale: 1 }, [118, 118, 118]],
  [{ saturate: 1.5 }, [241, 91, 16]],
  [{ sepia: 1 }, [165, 147, 114]],
  [{ hueRotate: '90deg' }, [50, 146, 35]],
])('%j colours as the CSS filter does', (step, wanted) => {
  const [matrix] = colorMatrices([step]);
  const channel = (row: number) =>
    [200, 100, 50, 255, 255].reduce((sum, part, at) => sum + part * matrix[row * 5 + at], 0);
  expect([0, 1, 2, 3].map(channel).map(Math.round)).toEqual([...wanted, 255]);
});

test('black letters stand only on the light colours', () => {
  expect(COLOURS.filter((color) => contrastOn(color) === '#000')).toEqual(['#FFFFFF', '#FF9500', '#FFCC00']);
});

test('an edited layer keeps its place, a new one goes on top, and a blank one goes away', () => {
  const [first, second] = ['One', 'Two'].map((text) => ({ ...newTextLayer(text), id: text }));
  const after = (id: string, text: string) =>
    withLayer([first, second], { ...first, id, text }).map((layer) => layer.text);
  expect(after('One', ' Uno \n')).toEqual([' Uno', 'Two']);
  expect(after('new', 'Three')).toEqual(['One', 'Two', 'Three']);
  expect(after('One', '  ')).toEqual(['Two']);
});

const points = (...numbers: number[]) => numbers.flatMap((x, at) => (at % 2 ? [] : { x, y: numbers[at + 1] }));

test.each([
  ['a tap', [0, 0], [3, 3], { x: 13, y: 3 }, false],
  ['a drag', [0, 0], [4, 3], { x: 14, y: 3 }, true],
  ['a wide pinch', [0, 0, 10, 0], [0, 0, 50, 0], { x: 10, s: 4 }, true],
  ['a narrow pinch', [0, 0, 100, 0], [0, 0, 10, 0], { s: 0.4 }, true],
  ['a turn', [0, 0, 10, 0], [5, 5, 5, 15], { x: 10, s: 1, r: Math.PI / 2 }, true],
  ['two fingers on one point', [0, 0, 0, 0], [0, 0, 2, 0], { s: 2 }, true],
])('%s', (_, before, now, to, moved) => {
  expect(follow({ fingers: points(...before), from: { ...UNMOVED, x: 10 } }, points(...now), 0.4)).toMatchObject({
    to,
    moved,
  });
});

test('a layer is met where it stands now', () => {
  const box = { x: 0, y: 0, width: 200, height: 50 };
  const upright = { x: 100, y: 300, s: 2, r: Math.PI / 2 };
  const met = points(200, 520, 200, 530, 245, 325, 255, 325, 100, 25).map((point) => covers(box, upright, point));
  expect(met).toEqual([true, false, true, false, false]);
});

import { expect, test } from 'vitest';
import { applyMatrix } from '#/platform/canvas/paintInBrowser';
import { readsRightToLeft, savedSize, scaledDown } from '#/platform/canvas/scene';
import { type CanvasTextLayer, drawnText, withText } from './layers';
import { PHOTO_FILTERS } from './looks';

const phone = { width: 400, height: 800 };
const style = { color: '#ffffff', fontSize: 20, bgcolor: '#000000' };
const hello: CanvasTextLayer = {
  id: '1',
  text: 'Hello',
  color: '#ffffff',
  fontSize: 40,
  bgcolor: 'transparent',
  x: 7,
  y: 9,
};

test.each([
  ['a new text starts at its own place', '2', 'Hi', [hello, { id: '2', text: 'Hi', ...style, x: 100, y: 400 }]],
  ['a changed one stays where it is, on one line', '1', ' A \n\n b ', [{ ...hello, ...style, text: 'A b' }]],
  ['a blank new one adds nothing', '2', ' \n', [hello]],
  ['a blank one removes its layer', '1', ' ', []],
])('%s', (_, id, text, layers) => {
  expect(withText([hello], id, { ...style, text }, phone)).toEqual(layers);
});

test('the pill behind a text fits its width and size', () => {
  expect(drawnText(hello, 'Font', 90).shapes).toMatchObject([{ kind: 'text' }]);
  expect(drawnText({ ...hello, ...style }, 'Font', 90).shapes).toMatchObject([
    { kind: 'box', x: -12, y: -17, width: 114, height: 24 },
    { kind: 'text', size: 20 },
  ]);
});

test.each([
  ['Graphite', [200, 0, 0, 255], [60, 60, 60, 255]],
  ['Hyper', [20, 100, 250, 255], [0, 99, 255, 255]],
  ['Fade', [250, 250, 250, 255], [255, 255, 255, 204]],
])('a pixel through %s', (name, before, after) => {
  const pixel = new Uint8ClampedArray(before);
  applyMatrix(pixel, PHOTO_FILTERS.find((look) => look.name === name)!.matrix);
  expect([...pixel]).toEqual(after);
});

test('a large photo is scaled down to what the saved picture needs, and a small one is left alone', () => {
  expect(scaledDown({ width: 3000, height: 4000 }, savedSize(phone))).toEqual({ width: 1620, height: 2160 });
  expect(scaledDown({ width: 640, height: 480 }, savedSize(phone))).toEqual({ width: 640, height: 480 });
});

test('a line runs in the direction of its first letter', () => {
  expect(['🎈 2 مرحبا Sam', 'Sam مرحبا', '123'].map(readsRightToLeft)).toEqual([true, false, false]);
});

import { expect, test } from 'vitest';
import { reencoded } from './pickedMedia';

test.each([
  ['jpeg', {}, { name: 'a.b.jpg', type: 'image/jpeg', width: 3000, height: 4000 }],
  ['jpeg', { quality: 0.8, maxSide: 4096 }, { name: 'a.b.jpg', type: 'image/jpeg', width: 3000, height: 4000 }],
  ['jpeg', { maxSide: 1280 }, { name: 'a.b.jpg', type: 'image/jpeg', width: 960, height: 1280 }],
  ['jpeg', { maxPixels: 3_000_000 }, { name: 'a.b.jpg', type: 'image/jpeg', width: 1500, height: 2000 }],
  ['heic', {}, { name: 'a.b.jpg', type: 'image/jpeg', width: 3000, height: 4000 }],
  ['png', { quality: 0.5 }, undefined],
  ['png', { maxSide: 1280 }, { name: 'a.b.png', type: 'image/png', width: 960, height: 1280 }],
  ['gif', { quality: 0.5, maxSide: 1280 }, undefined],
  ['webp', { quality: 0.5, maxSide: 1280 }, undefined],
  ['gif', { still: true }, { name: 'a.b.jpg', type: 'image/jpeg', width: 3000, height: 4000 }],
  ['webp', { still: true }, { name: 'a.b.jpg', type: 'image/jpeg', width: 3000, height: 4000 }],
])('an upright %s picked with %j becomes %j', (kind, options, wanted) => {
  const photo = { uri: 'file:///a', name: `a.b.${kind}`, type: `image/${kind}`, width: 3000, height: 4000 };
  expect(reencoded(photo, options)).toEqual(wanted);
});

test.each([
  ['VP8 ', 0, 'image/jpeg'],
  ['VP8L', 0, undefined],
  // With notes like the place, then also transparent, then also moving.
  ['VP8X', 0b01100, 'image/jpeg'],
  ['VP8X', 0b11100, undefined],
  ['VP8X', 0b01110, undefined],
])('a WebP of the kind "%s", with the flags %i, becomes %s', (kind, flags, type) => {
  const header = new TextEncoder().encode(`RIFF----WEBP${kind}----${String.fromCharCode(flags)}`);
  const photo = { uri: 'file:///a', name: 'a.webp', type: 'image/webp', width: 3000, height: 4000 };
  expect(reencoded(photo, {}, header)?.type).toBe(type);
});

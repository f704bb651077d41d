import { expect, test } from 'vitest';
import { occlusionOf } from './keyboardOcclusion';

test.each([
  [{ screenY: 600, height: 276 }, 276],
  [{ height: 300 }, 276],
  [{ screenY: 890 }, 0],
  [{}, 0],
])('a keyboard at %j covers %i above the safe area', (place, occlusion) => {
  expect(occlusionOf(place, 900, 24)).toBe(occlusion);
});

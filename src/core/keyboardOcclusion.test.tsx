import { expect, test } from 'vitest';
import { occlusionOf } from './keyboardOcclusion';

test.each([
  [{ height: 300, withControls: true }, 276],
  [{ height: 276, withControls: false }, 276],
  [{ height: 10, withControls: true }, 0],
  // Android tells of a floating keyboard that way.
  [{ height: -24, withControls: false }, 0],
])('a keyboard at %j covers %i above the safe area', (place, occlusion) => {
  expect(occlusionOf(place, 24)).toBe(occlusion);
});

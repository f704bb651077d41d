import { expect, test, vi } from 'vitest';
import { direction } from '#/platform/direction';
import { turnAtStart } from './turnLayout';

test('the app restarts at most once in a row to turn its layout', async () => {
  const restart = vi.spyOn(direction, 'restart').mockResolvedValue();

  expect(await turnAtStart('en')).toBe(false);
  expect(await turnAtStart('ar')).toBe(true);
  // It started anew, and is still laid out from left to right.
  expect(await turnAtStart('ar')).toBe(false);
  expect(await turnAtStart('ar')).toBe(false);
  expect(restart.mock.calls).toEqual([[true]]);

  expect(await turnAtStart('hi')).toBe(false);
  expect(await turnAtStart('ur')).toBe(true);
  expect(restart).toHaveBeenCalledTimes(2);
});

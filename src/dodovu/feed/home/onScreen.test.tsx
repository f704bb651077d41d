import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useIsOnScreen, watchRows } from './onScreen';

const [atOnce, aSecondLater] = watchRows.map(({ onViewableItemsChanged }) => (...ids: string[]) => {
  const viewableItems = ids.map((id, index) => ({ item: { type: 'post', id }, key: id, index, isViewable: true }));
  act(() => onViewableItemsChanged!({ viewableItems, changed: [] }));
});

test('a row that is back within a second does not leave the screen again by itself, which would stop its video', () => {
  const states: boolean[] = [];
  renderHook(() => states.push(useIsOnScreen('video')));
  atOnce('video');
  aSecondLater('video');
  atOnce('below');
  atOnce('video');
  // The list reports each of the two moves once more, with those of its rows that are still there.
  aSecondLater();
  aSecondLater('video');
  expect(states).toEqual([false, true, false, true]);
});

import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { type RecentTable, useRecentSearches } from './recentSearches';

function open(table: RecentTable) {
  const { result } = renderHook(() => useRecentSearches(table));
  const shows = (terms: string[]) =>
    waitFor(() => expect(result.current.recent.map(({ term }) => term)).toEqual(terms));
  return { result, shows };
}

test('each vertical keeps its terms as typed, newest first; only property keeps a term once', async () => {
  const [property, motors] = [open('recent'), open('recentmotors')];
  for (const term of ["it's ", 'شقة', '  ', "it's "])
    for (const { result } of [property, motors]) act(() => result.current.add(term));
  await property.shows(["it's ", 'شقة']);
  await motors.shows(["it's ", 'شقة', "it's "]);

  act(() => motors.result.current.clear());
  await open('recent').shows(["it's ", 'شقة']);
  act(() => motors.result.current.add('suv'));
  await open('recentmotors').shows(['suv']);
});

import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useSearchAsYouType } from './useSearchAsYouType';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const pause = () => act(() => void vi.advanceTimersByTime(300));

test.each([
  [{}, [' dubai '], 'dubai'],
  [{ trim: false }, ['dubai '], 'dubai '],
  [{ shortest: 3 }, ['dubai', 'du'], ''],
  [{ shortest: 3, keepWhenShort: true }, ['dubai', 'du'], 'dubai'],
  [{ shortest: 3, keepWhenShort: true }, ['dubai', ''], ''],
])('with %j, typing %j searches for %j', (options, texts, term) => {
  const { result } = renderHook(() => useSearchAsYouType(options));
  for (const text of texts) {
    act(() => result.current.setTyped(text));
    pause();
  }
  expect(result.current.term).toBe(term);
});

test('a search waits for a pause, unless it is submitted: then a short text counts too', () => {
  const { result } = renderHook(() => useSearchAsYouType({ shortest: 3 }));
  act(() => result.current.setTyped('dubai'));
  expect(result.current.term).toBe('');
  act(() => result.current.setTyped('du'));
  act(() => result.current.submit());
  expect(result.current.term).toBe('du');
  pause();
  expect(result.current.term).toBe('du');
});

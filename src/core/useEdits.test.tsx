import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useEdits } from './useEdits';

test('a slip that was taken back hides nothing that others save later', () => {
  const { result, rerender } = renderHook(useEdits<{ name: string }>, { initialProps: { name: 'Owls' } });
  for (const name of ['Owl', 'Owls']) act(() => result.current.edit({ name }));
  rerender({ name: 'Night Owls' });
  expect(result.current.values).toEqual({ name: 'Night Owls' });
});

test('a former value that is typed back while a save is under way outlives it', () => {
  const { result, rerender } = renderHook(useEdits<{ name: string }>, { initialProps: { name: 'Owls' } });
  act(() => result.current.edit({ name: 'Night Owls' }));
  const { reset } = result.current;
  act(() => result.current.edit({ name: 'Owls' }));
  rerender({ name: 'Night Owls' });
  act(reset);
  expect(result.current.edits).toEqual({ name: 'Owls' });
});

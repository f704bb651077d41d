import { act, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { useNightMode } from '#/core/theme/NightModeProvider';
import { Main } from './Main';

let choose: ReturnType<typeof useNightMode>['setPreference'];

function Chooser() {
  choose = useNightMode().setPreference;
  return null;
}

test('when night falls, the user stays on the same screens', async () => {
  render(<><Main /><Chooser /></>);
  await act(() => Promise.resolve());
  await expect.poll(() => navigationRef.isReady()).toBe(true);
  act(() => navigationRef.navigate('HomeScreen'));
  act(() => navigationRef.navigate('Details', { itemId: '7' }));
  const before = navigationRef.getRootState();

  act(() => choose('dark'));

  expect(await screen.findByText(/Item ID|Details/)).toBeTruthy();
  expect(navigationRef.getRootState().routes).toEqual(before.routes);
});

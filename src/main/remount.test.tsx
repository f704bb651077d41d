import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { useNightMode } from '#/core/theme/NightModeProvider';
import { Main } from './Main';

function Chooser() {
  const { setPreference } = useNightMode();
  return <Text onPress={() => setPreference('dark')}>Night</Text>;
}

test('when night falls, the user stays on the same screens', async () => {
  render(<><Main /><Chooser /></>);
  await act(() => Promise.resolve());
  await expect.poll(() => navigationRef.isReady()).toBe(true);
  act(() => navigationRef.navigate('HomeScreen'));
  act(() => navigationRef.navigate('Details', { itemId: '7' }));
  const names = () => navigationRef.getRootState()?.routes.map((route) => route.name);
  const before = names();

  fireEvent.click(screen.getByText('Night'));

  expect(await screen.findByText(/Item ID|Details/)).toBeTruthy();
  expect(names()).toEqual(before);
});

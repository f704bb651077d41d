import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { useCurrentRoute } from '#/core/navigation/currentRoute';
import { noteOpenLayer } from '#/core/steady';
import { steadyRoutes } from '#/core/steadyRoutes';
import { storage } from '#/core/storage';
import { NightModeProvider, useNightMode } from './NightModeProvider';

/** The sun sets or rises over the phone. */
const phoneTurns = (scheme: 'dark' | 'light') =>
  act(() => {
    (window as any).happyDOM.settings.device.prefersColorScheme = scheme;
    window.dispatchEvent(new Event('resize'));
  });

const open = (name: string) => act(() => useCurrentRoute.setState({ name, stack: [name] }));

function Screen() {
  const { preference, isDark, setPreference } = useNightMode();
  const [typed, setTyped] = useState('');
  return (
    <>
      <Text testID="look">{`${preference}: ${isDark ? 'night' : 'day'}${typed}`}</Text>
      <Text onPress={() => setTyped(', typed')}>Type</Text>
      {(['system', 'light', 'dark'] as const).map((choice) => (
        <Text key={choice} onPress={() => setPreference(choice)}>
          {choice}
        </Text>
      ))}
    </>
  );
}

const look = () => screen.getByTestId('look');

test('follows the phone except over a steady screen or an open sheet, and remembers what the user chose', async () => {
  await storage.set('appearance:mode', 'Dark');
  steadyRoutes.add('CallScreen');
  render(
    <NightModeProvider>
      <Screen />
    </NightModeProvider>,
  );
  await screen.findByText('system: day');
  expect(look().style.color).toBe('');
  fireEvent.click(screen.getByText('Type'));

  phoneTurns('dark');
  expect(look().textContent).toBe('system: night');
  expect(look().style.color).toContain('235');

  open('CallScreen');
  fireEvent.click(screen.getByText('Type'));
  phoneTurns('light');
  expect(look().textContent).toBe('system: night, typed');
  let close = () => {};
  act(() => {
    close = noteOpenLayer();
  });
  open('HomeDodovu');
  expect(look().textContent).toBe('system: night, typed');
  act(close);
  expect(look().textContent).toBe('system: day');

  fireEvent.click(screen.getByText('Type'));
  fireEvent.click(screen.getByText('light'));
  expect(look().textContent).toBe('light: day, typed');
  phoneTurns('dark');
  expect(look().textContent).toBe('light: day, typed');
  expect(await storage.get('appearance:mode')).toBe('light');
});

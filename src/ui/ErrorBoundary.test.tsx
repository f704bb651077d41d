import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ErrorBoundary } from './ErrorBoundary';

let broken = true;
const draw = vi.fn();

function Screen() {
  draw();
  if (broken) throw new Error('boom');
  return <Text>The screen</Text>;
}

// React reports what a boundary caught.
beforeEach(() => {
  broken = true;
  vi.spyOn(console, 'error').mockReturnValue(undefined);
});
afterEach(() => void vi.restoreAllMocks());

const buttons = () => screen.getAllByRole('button').map((button) => button.textContent);
const press = (title: string) => fireEvent.click(screen.getByText(title));

test('a screen that fails can be drawn again', async () => {
  render(
    <>
      <Text>Around it</Text>
      <ErrorBoundary>
        <Screen />
      </ErrorBoundary>
    </>,
  );
  expect(screen.getByText('Around it')).toBeTruthy();
  expect(buttons()).toEqual(['Try again']);
  draw.mockClear();
  press('Try again');
  await waitFor(() => expect(draw).toHaveBeenCalled());
  expect(screen.getByText('Something went wrong')).toBeTruthy();
  broken = false;
  press('Try again');
  expect(await screen.findByText('The screen')).toBeTruthy();
});

test.each([
  { what: 'back, where there is something beneath', back: true, leaves: 'Go back', home: 0 },
  { what: 'home, where there is nothing beneath', back: false, leaves: 'Go back', home: 1 },
  { what: 'home, where there is no way back', leaves: 'Go to Home', home: 1 },
])('the second button leads $what', async ({ back, leaves, home }) => {
  const onHome = vi.fn();
  render(
    <ErrorBoundary onBack={back === undefined ? undefined : () => back} onHome={onHome}>
      <Screen />
    </ErrorBoundary>,
  );
  expect(buttons()).toEqual(['Try again', leaves]);
  broken = false;
  press(leaves);
  expect(onHome).toHaveBeenCalledTimes(home);
  expect(screen.getByText('The screen')).toBeTruthy();
});

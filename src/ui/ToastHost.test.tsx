import { act, render, screen } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, expect, test, vi } from 'vitest';
import { toast } from '#/core/tell';
import { ToastHost } from './ToastHost';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

function page(state: 'visible' | 'hidden') {
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
}

test('what is told while another app is in front is still there to be read afterwards', async () => {
  vi.useFakeTimers();
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <ToastHost />
    </SafeAreaProvider>,
  );
  page('hidden');
  act(() => toast({ type: 'error', title: 'Your reel was not posted' }));
  await wait(60_000);
  page('visible');
  await wait(3000);
  expect(screen.getByText('Your reel was not posted')).toBeTruthy();
  await wait(1000);
  expect(screen.queryByText('Your reel was not posted')).toBeNull();
});

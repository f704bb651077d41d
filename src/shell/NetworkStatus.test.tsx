import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { emit } from '#/core/events';
import { SERVER_FAIL, SERVER_OK } from '#/core/net/serverEvents';
import { reachability, type Reachability } from '#/platform/reachability';
import { NetworkStatus } from './NetworkStatus';

const goHome = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  render(<NetworkStatus onHome={goHome} />);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const wait = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

function network(there: boolean) {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(there);
  act(() => void window.dispatchEvent(new Event(there ? 'online' : 'offline')));
}

const server = (...events: string[]) => act(() => events.forEach(emit));

/** The page or the pill on the screen; nothing is the empty text. */
const shown = () =>
  (screen.queryByRole('heading') ?? screen.queryByRole('status'))?.textContent?.replace(/[\ue000-\uffff]/g, '') ?? '';

test('a network that is back within a moment was never gone', async () => {
  network(false);
  await wait(1400);
  network(true);
  await wait(3000);
  expect(shown()).toBe('');
});

test('a network that stays away gets a page, and a greeting when it is back', async () => {
  network(false);
  await wait(1500);
  expect(shown()).toBe("You're offline");
  fireEvent.click(screen.getByText('Try again'));
  await wait(10);
  expect(shown()).toBe("You're offline");

  fireEvent.click(screen.getByText('Continue offline'));
  expect(shown()).toBe('No internet connection');
  network(true);
  expect(shown()).toBe('Back online');
  await wait(2500);
  await wait(300);
  expect(shown()).toBe('');

  network(false);
  await wait(1500);
  expect(shown()).toBe("You're offline");
});

test('an iPhone that finds out anew keeps the page until it knows', async () => {
  let tell!: (state: Reachability) => void;
  vi.spyOn(reachability, 'listen').mockImplementation((listener) => ((tell = listener), () => undefined));
  vi.spyOn(XMLHttpRequest.prototype, 'send').mockImplementation(function (this: XMLHttpRequest) {
    this.onerror?.(new ProgressEvent('error'));
  });
  cleanup();
  render(<NetworkStatus onHome={goHome} />);
  const report = (isInternetReachable: boolean | null) =>
    act(() => tell({ type: 'wifi', isConnected: true, isInternetReachable } as Reachability));

  report(false);
  await wait(1500);
  expect(shown()).toBe("You're offline");
  report(null);
  await wait(10);
  expect(shown()).toBe("You're offline");
  report(true);
  expect(shown()).toBe('Back online');
});

test('three failures in a row tell that the server is gone, until it answers', async () => {
  server(SERVER_FAIL, SERVER_FAIL, SERVER_OK, SERVER_FAIL, SERVER_FAIL);
  expect(shown()).toBe('');
  server(SERVER_FAIL);
  expect(shown()).toBe("Can't reach Plendi right now · Retrying");
  server(SERVER_OK);
  await wait(300);
  expect(shown()).toBe('');
});

test('an error that nothing caught leads to a page with a way home', async () => {
  vi.spyOn(console, 'warn').mockReturnValue(undefined);
  act(() => void window.dispatchEvent(new ErrorEvent('error', { error: new Error('boom') })));
  expect(shown()).toBe('Something went wrong');
  fireEvent.click(screen.getByText('Go to Home'));
  await wait(10);
  expect(goHome).toHaveBeenCalledOnce();
  expect(shown()).toBe('');
});

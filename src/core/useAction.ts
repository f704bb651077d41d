import { useRef, useState } from 'react';
import { isDropped } from './net/http';
import { alertFailure } from './tell';

/**
 * Something that the user sets off: `run` ignores further presses until it has ended, `busy` says so on screen. What
 * fails is shown as an alert, or handed to `onFail`.
 */
export function useAction<Args extends unknown[]>(
  work: (...args: Args) => Promise<unknown>,
  onFail: (error: unknown) => void = alertFailure,
) {
  const [busy, setBusy] = useState(false);
  const running = useRef(false);

  const run = (...args: Args): Promise<void> => {
    if (running.current) return Promise.resolve();
    running.current = true;
    setBusy(true);
    return Promise.resolve()
      .then(() => work(...args))
      .then(
        () => undefined,
        (error) => (isDropped(error) ? undefined : onFail(error)),
      )
      .finally(() => {
        running.current = false;
        setBusy(false);
      });
  };
  return { run, busy };
}

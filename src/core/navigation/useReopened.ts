import { useState } from 'react';

/**
 * A notification may lead to a screen that is open already, which only gives it new `params`. `onReopened` then runs while
 * the screen is drawn: it may set state, and nothing else.
 */
export function useReopened(params: object | undefined, onReopened: () => void) {
  const [opened, setOpened] = useState(params);
  if (params === opened) return;
  setOpened(params);
  onReopened();
}

import { AppState } from 'react-native';

/**
 * Does it as soon as the app is in front. Before that a phone shows no alert and no question of its own, and never says
 * so: whoever waits for the answer would wait for ever.
 */
export function whenActive<Result>(ask: () => Promise<Result>): Promise<Result> {
  if (AppState.currentState === 'active') return ask();
  return new Promise((resolve) => {
    const appState = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      appState.remove();
      // Another question may have taken the app from the front again.
      resolve(whenActive(ask));
    });
  });
}

import type { takeFatalErrors as phone } from './fatalErrors';

/** A browser reports some warnings in the same way, without an error. */
export const takeFatalErrors: typeof phone = (take) =>
  window.addEventListener('error', ({ error }) => error && take(error));

import { takeFatalErrors } from '#/platform/fatalErrors';
import { emit } from './events';
import { logFailure } from './net/errors';

/** Something failed that nothing caught. */
export const APP_CRASH = 'plendi:app-crash';

let installed = false;

/** From now on the app tells of such an error in place of ending. */
export function installGlobalHandler() {
  if (installed) return;
  installed = true;
  takeFatalErrors((error) => {
    logFailure('Uncaught error', error);
    emit(APP_CRASH);
  });
}

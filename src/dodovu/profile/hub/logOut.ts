import { resetToAuth } from '#/core/navigation/navigationRef';
import { logFailure } from '#/core/net/errors';
import { endSession } from '#/core/session/endSession';

/** Where the session couldn't be ended the user stays: the log-in screen would say that it was. */
export const logOut = () => endSession().then(resetToAuth, (error) => logFailure('Failed to log out', error));

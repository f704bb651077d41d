import { resetToAuth } from '#/core/navigation/navigationRef';
import { logFailure } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { endSession } from './endSession';

/** At the user's wish. Where the session couldn't be ended they stay: the log-in screen would say that it was. */
export const logOut = () =>
  endSession().then(resetToAuth, (error) => {
    logFailure('Failed to log out', error);
    alert('Could not log out', 'Your phone may be out of space. Free some up and try again.');
  });

import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { serverMessage } from '#/core/net/errors';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { deviceSessions, loginHistory } from './devicesApi';

const NOT_LOADED = 'Could not load sign-in activity';

/** Both lists, or neither. */
async function loadActivity() {
  const [recent, devices] = await Promise.all([loginHistory(1), deviceSessions()]);
  return { ...recent, devices };
}

/** The signed-in devices and the recent sign-ins, of which more can be loaded. */
export function useLoginActivity() {
  const {
    data: activity,
    error,
    fetching,
    reload,
    change,
  } = useServerData({
    name: ['login-activity'],
    load: loadActivity,
    enabled: useIsFocused(),
  });
  const [moreError, setMoreError] = useState('');

  const more = useAction(
    async () => {
      if (!activity) return;
      setMoreError('');
      const next = await loginHistory(activity.page + 1);
      const known = new Set(activity.history.map((record) => record._id));
      const history = [...activity.history, ...next.history.filter((record) => !known.has(record._id))];
      // Loaded anew meanwhile: this page belongs to the former list.
      change((now) => (now === activity ? { ...activity, ...next, history } : now));
    },
    (failure) => setMoreError(serverMessage(failure, NOT_LOADED)),
  );

  return { activity, fetching, error: error ? serverMessage(error, NOT_LOADED) : '', reload, more, moreError };
}

/*
 * Holds the state of a sheet on which a host searches for people and invites them to a live. The
 * search term drives the load, its answer is copied into `people`, and `toggle` gathers ids in
 * `chosen`. `send` takes its list from the caller instead of reading `chosen`.
 */
import { useState } from 'react';
import { serverMessage } from '#/core/net/errors';
import { toast } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { useWhileOpen } from '#/core/useWhileOpen';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { useServerData } from '#/core/useServerData';
import { fetchInvitable, invite } from './hostApi';
import type { LiveInvitee } from './records';

const LOAD_FAILED = 'Could not load your followers. Check your connection and try again.';

export function useInvitations(streamId: string, onSent: () => void) {
  const search = useSearchAsYouType();
  const found = useServerData({
    name: ['invitable to a live', streamId, search.term],
    load: (signal) => fetchInvitable(streamId, search.term, signal),
    gcTime: 0,
  });
  // Those of the last search stay while the next one runs, and when it fails.
  const [people, setPeople] = useState<LiveInvitee[]>([]);
  // Setting state while rendering makes React render again at once. The identity check ends that,
  // as both are then the same array.
  if (found.data && found.data !== people) setPeople(found.data);
  const [chosen, setChosen] = useState<string[]>([]);
  const [sendError, setSendError] = useState('');

  const close = useWhileOpen(onSent);
  const { run: send, busy: sending } = useAction(
    async (whom: Parameters<typeof invite>[1]) => {
      setSendError('');
      const { invited, message } = await invite(streamId, whom);
      if (invited) toast({ type: 'success', title: invited === 1 ? 'Invited 1 person' : `Invited ${invited} people` });
      else toast({ type: 'info', title: message || 'Nobody new to invite' });
      close();
    },
    (error) => setSendError(serverMessage(error, 'Could not send the invitations. Try again.')),
  );

  // A failed load hides a failed send, so just one message shows at a time.
  return {
    search,
    people,
    loading: found.status === 'loading',
    error: found.error ? serverMessage(found.error, LOAD_FAILED) : sendError,
    chosen,
    // Ids stay chosen when a new search no longer lists them. Toggling "b" in ["a", "b"] gives
    // ["a"], and toggling it again puts it last.
    toggle: (id: string) => setChosen((now) => (now.includes(id) ? now.filter((one) => one !== id) : [...now, id])),
    send,
    sending,
  };
}

import { useEffect, useState } from 'react';
import { serverMessage } from '#/core/net/errors';
import { isRefusal } from '#/core/net/http';
import { toast } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { deleteRecording, fetchRecording, fetchRecordingLeft, saveRecording } from './hostApi';
import type { LiveRecording } from './records';
import { pollRecording } from './replay';
import { forgetUndecided } from './undecided';

const decisions = {
  save: {
    call: saveRecording,
    done: 'Saved to your profile',
    failed: 'Could not save the live. Check your connection and try again.',
  },
  delete: { call: deleteRecording, done: 'Live deleted', failed: 'Could not delete the live. Try again.' },
};
type Decision = keyof typeof decisions;

/** The replay of a live that has ended, and the host's decision on it. */
export function useReplay(streamId: string | undefined, onDone: () => void) {
  const [recording, setRecording] = useState<LiveRecording>();
  const [caption, setCaption] = useState('');
  const [chosen, setChosen] = useState<Decision>();
  const [unanswered, setUnanswered] = useState<Decision>();
  const [error, setError] = useState('');

  useEffect(() => (streamId ? pollRecording(() => fetchRecording(streamId), setRecording) : undefined), [streamId]);

  function finish(decision: Decision) {
    if (streamId) void forgetUndecided(streamId);
    toast({ type: 'success', title: decisions[decision].done });
    onDone();
  }

  const { run: decide, busy } = useAction(async (decision: Decision) => {
    if (!streamId) return;
    const { call, failed } = decisions[decision];
    setChosen(decision);
    setError('');
    await call(streamId, caption).then(
      () => finish(decision),
      async (failure) => {
        // Only the answer may have been lost: the server then has nothing left to decide on, and refuses a second try.
        const lost = isRefusal(failure) ? unanswered : decision;
        const left = await fetchRecordingLeft(streamId).catch(() => undefined);
        if (lost && left?.status === 'none') return finish(lost);
        // What is gone for another reason can't be decided on, and must not hold the host up.
        if (left) setRecording(left);
        setUnanswered(lost);
        setError(serverMessage(failure, failed));
      },
    );
  });

  const status = streamId ? (recording?.status ?? 'processing') : 'none';
  return { status, recording, caption, setCaption, decide, busy: busy ? chosen : undefined, error };
}

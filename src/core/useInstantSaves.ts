import { useState } from 'react';
import { inTurn } from '#/platform/inTurn';
import { DroppedError } from './net/http';
import { useKnownUser } from './session/storedUser';
import type { ServerData } from './useServerData';

type Change<Data> = (now: Data) => Data;

/** Saves go out in the order they were made. What they change is loaded in turn, too: an older answer would undo them. */
export const inOrder = inTurn();

/**
 * For settings that are saved with each press. They show what the user wants, and once a save has failed what the server
 * still holds. `send` gives back what the answer says.
 */
export function useInstantSaves<Data>(held: ServerData<Data>) {
  const [wanted, setWanted] = useState<Change<Data>[]>([]);

  function save(change: Change<Data>, send: () => Promise<Change<Data>>, onFail: (error: unknown) => void) {
    const asker = useKnownUser.getState().user?._id;
    setWanted((all) => [...all, change]);
    void inOrder(async () => {
      if (useKnownUser.getState().user?._id !== asker) throw new DroppedError('Another user has signed in');
      return send();
    })
      .then((answer) => held.change((now) => answer(change(now))), onFail)
      .then(() => setWanted((all) => all.filter((one) => one !== change)));
  }

  const { data } = held;
  const shown = data === undefined ? data : wanted.reduce<Data>((now, change) => change(now), data);
  return { settings: { ...held, data: shown }, saving: wanted.length > 0, save };
}

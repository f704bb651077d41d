import { useState } from 'react';
import { inTurn } from '#/platform/inTurn';
import { noteAsker } from './net/direct';
import { DroppedError } from './net/http';
import { type ServerDataOptions, useServerData } from './useServerData';

type Change<Data> = (now: Data) => Data;

const queues = new Map<unknown, ReturnType<typeof inTurn>>();

function queueOf(name: unknown) {
  const queue = queues.get(name) ?? inTurn();
  queues.set(name, queue);
  return queue;
}

/**
 * For settings that are saved with each press, in the order of the presses. They show what the user wants, and once a save
 * has failed what the server still holds. `send` gives back what the answer says.
 */
export function useInstantSaves<Data>({ load, ...options }: ServerDataOptions<Data>) {
  const [name] = options.name;
  const [wanted, setWanted] = useState<Change<Data>[]>([]);
  // In turn with the saves: an answer from before one would undo it on screen.
  const held = useServerData({ ...options, load: (signal) => queueOf(name)(() => load(signal)) });

  function save(change: Change<Data>, send: () => Promise<Change<Data>>, onFail: (error: unknown) => void) {
    const isAsker = noteAsker();
    setWanted((all) => [...all, change]);
    void queueOf(name)(async () => {
      if (!(await isAsker())) throw new DroppedError('Session changed');
      return send();
    })
      .then((answer) => held.change((now) => answer(change(now))), onFail)
      .then(() => setWanted((all) => all.filter((one) => one !== change)));
  }

  const { data } = held;
  const shown = data === undefined ? data : wanted.reduce<Data>((now, change) => change(now), data);
  return { settings: { ...held, data: shown }, saving: wanted.length > 0, save };
}

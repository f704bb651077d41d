import { useEffect, useSyncExternalStore } from 'react';
import { emit, listen } from '#/core/events';

export const SESSION_CHANGED = 'session-changed';

export type FollowState = 'none' | 'requested' | 'following';

export interface PostReactions {
  total: number;
  counts: Record<string, number>;
  myReaction: string | null;
}

interface Kinds {
  follow: FollowState;
  reactions: PostReactions;
  comments: number;
  shares: number;
}

type Id = string | number | null | undefined;

let generation = 0;
let publishes = 0;
let entries = new Map<string, { value: unknown; mark: number }>();
/** What the last "session-changed" took out of the store. */
let emptied: typeof entries = new Map();
const subscribers = new Set<() => void>();

const keyOf = (viewerId: Id, kind: string, targetId: Id) => `${viewerId}:${kind}:${targetId}`;

function tellSubscribers() {
  for (const subscriber of [...subscribers]) subscriber();
}

function subscribe(subscriber: () => void) {
  subscribers.add(subscriber);
  return () => {
    subscribers.delete(subscriber);
  };
}

/** The session in storage has changed: every holder of something personal reads it anew. */
export function notifySessionChanged() {
  emit(SESSION_CHANGED);
}

/** Advances at every "session-changed": answers and writes of an earlier generation are dropped. */
export function interactionGeneration() {
  return generation;
}

/** Shows what the server said on every open card. `since` is the generation taken before the server was asked. */
export function publishInteraction<Kind extends keyof Kinds>(
  viewerId: Id,
  kind: Kind,
  targetId: Id,
  value: Kinds[Kind],
  since = generation,
) {
  if (!viewerId || !targetId || since !== generation) return;
  entries.set(keyOf(viewerId, kind, targetId), { value, mark: ++publishes });
  tellSubscribers();
}

/** For handlers and plain functions; what is drawn reads through `useInteraction`. */
export function readInteraction<Kind extends keyof Kinds>(viewerId: Id, kind: Kind, targetId: Id) {
  return entries.get(keyOf(viewerId, kind, targetId))?.value as Kinds[Kind] | undefined;
}

/** Call it before asking the server. What it gives back reads only the entries that are older than the question. */
export function interactionsSoFar(): typeof readInteraction {
  const mark = publishes;
  return (viewerId, kind, targetId) =>
    (entries.get(keyOf(viewerId, kind, targetId))?.mark ?? 0) <= mark
      ? readInteraction(viewerId, kind, targetId)
      : undefined;
}

export function useInteraction<Kind extends keyof Kinds>(viewerId: Id, kind: Kind, targetId: Id) {
  const read = () => readInteraction(viewerId, kind, targetId);
  const value = useSyncExternalStore(subscribe, read, read);

  useEffect(() => listen(SESSION_CHANGED, () => keepInteraction(viewerId, kind, targetId)), [viewerId, kind, targetId]);
  return value;
}

/**
 * For "session-changed", which also comes when the viewer stays and has only saved their profile: an open card writes again
 * what it last had.
 */
export function keepInteraction(viewerId: Id, kind: keyof Kinds, targetId: Id) {
  const key = keyOf(viewerId, kind, targetId);
  const last = emptied.get(key);
  if (!last || entries.has(key)) return;
  entries.set(key, last);
  tellSubscribers();
}

export function resetDodovuInteractions() {
  generation += 1;
  emptied = entries;
  entries = new Map();
  tellSubscribers();
}

/** For another user: nothing is kept. */
export function forgetInteractions() {
  emptied.clear();
  entries.clear();
  tellSubscribers();
}

// First listener of all: whoever hears the event after it works in the new generation.
listen(SESSION_CHANGED, resetDodovuInteractions);

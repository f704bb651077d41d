import { logFailure } from '#/core/net/errors';
import type { ChatMessage } from './message';
import { updateMessageContent } from './storedMessages';

export interface Edit {
  id: string;
  changes: Partial<ChatMessage>;
}

type Change = { added: ChatMessage } | Edit;

const listeners = new Set<(change: Change) => void>();

/** How an open chat learns what the queue, the outbox or another chat did to its messages. */
export function onMessageChange(listener: (change: Change) => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function announce(change: Change) {
  for (const listener of listeners) listener(change);
}

/** Changes the message with that client id or server id, on screen and in the store. */
export function applyMessageUpdate(id: string, changes: Partial<ChatMessage>) {
  announce({ id, changes });
  return updateMessageContent(id, changes).catch((error) => logFailure('Could not cache message update', error));
}

import { type ChatMessage, furtherStatus, hasId, saysTheSame, withServerCopy } from '../store/message';

const byTime = (one: ChatMessage, other: ChatMessage) =>
  one.createdAt < other.createdAt ? -1 : one.createdAt > other.createdAt ? 1 : 0;

/** A record that says the same stays the same object, and its bubble isn't drawn again. */
const unlessSame = (held: ChatMessage, next: ChatMessage) => (saysTheSame(held, next) ? held : next);

/**
 * The list with these records in it, each once, the oldest first. Of a message that both have, the phone's copy gives
 * the files and the server's what can change, whichever comes first.
 */
export function mergeMessages(list: ChatMessage[], incoming: ChatMessage[], from: 'phone' | 'server') {
  const merged = [...list];
  const places = new Map<string | null, number>();
  const note = ({ id, mongoId }: ChatMessage, place: number) => places.set(id, place).set(mongoId ?? id, place);
  merged.forEach(note);
  for (let message of incoming) {
    let place = places.get(message.mongoId) ?? places.get(message.id);
    if (
      place !== undefined &&
      message.mongoId &&
      merged[place].mongoId !== message.mongoId &&
      merged[place].sender !== message.sender
    ) {
      // Two senders have chosen the same client id.
      message = { ...message, id: message.mongoId };
      place = undefined;
    }
    if (place === undefined) place = merged.push(message) - 1;
    else if (merged[place].sender === message.sender) {
      const held = merged[place];
      merged[place] = unlessSame(
        held,
        from === 'server' ? withServerCopy(held, message) : withServerCopy(message, held),
      );
    }
    note(merged[place], place);
  }
  return merged.sort(byTime);
}

/** Gives the same list where it doesn't hold that message: every open chat hears of it. */
export function updateMessage(list: ChatMessage[], id: string, changes: Partial<ChatMessage>) {
  if (!list.some((held) => hasId(held, id))) return list;
  return list.map((held) =>
    hasId(held, id) ? { ...held, ...changes, status: furtherStatus(held.status, changes.status ?? held.status) } : held,
  );
}

const GROUP_TIME = 300_000;

/** Follows closely on a message of the same author. */
export const isGrouped = (message: ChatMessage, before: ChatMessage | undefined) =>
  before?.msgByUserId === message.msgByUserId &&
  Date.parse(message.createdAt) - Date.parse(before.createdAt) < GROUP_TIME;

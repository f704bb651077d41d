import { markReceiptsLocally } from '../store/storedMessages';
import type { Chat } from './chat';
import { loadHistory, loadReceipts } from './conversationApi';
import type { History } from './history';

export function applyReceipts(chat: Chat, kind: 'delivered' | 'seen', ids: string[]) {
  const known = chat.state.getState()[kind];
  if (ids.some((id) => !known.has(id))) chat.state.setState({ [kind]: new Set([...known, ...ids]) });
  markReceiptsLocally(ids, kind).catch(() => undefined);
}

async function receiptsInHistory(chat: Chat, history: History) {
  const { messages } = await loadHistory(await history.conversation(), { limit: 100 });
  const own = messages.filter((message) => message.msgByUserId === chat.me);
  return {
    delivered: own.filter((message) => message.deliveredTo.length).map(({ _id }) => _id),
    seen: own.filter((message) => message.seen).map(({ _id }) => _id),
  };
}

const POLL_TIME = 15_000;

/** Asks for the receipts that no event brought, until the returned function is called. */
export function pollReceipts(chat: Chat, history: History) {
  let stopped = false;

  async function poll() {
    const before = chat.state.getState().seen;
    const { delivered, seen } = await (chat.peer ? loadReceipts(chat.peer) : receiptsInHistory(chat, history));
    if (stopped) return;
    applyReceipts(chat, 'delivered', delivered);
    // The answer replaces what was known, but for what an event has said while it was on its way.
    const meanwhile = [...chat.state.getState().seen].filter((id) => !before.has(id));
    chat.state.setState({ seen: new Set([...seen, ...meanwhile]) });
  }

  const run = () => void poll().catch(() => undefined);
  run();
  const timer = setInterval(run, POLL_TIME);
  return () => {
    stopped = true;
    clearInterval(timer);
  };
}

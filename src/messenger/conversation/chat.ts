import { createContext, use } from 'react';
import { createStore, useStore } from 'zustand';
import type { ChatInfo } from '../chatParams';
import { type Draft, sendDraft } from '../sending/send';
import { applyMessageUpdate } from '../store/changes';
import { type ChatMessage, type MessageIds, sameMessage } from '../store/message';
import type { ChatKey } from '../store/serverMessage';
import { deleteMessages } from '../store/storedMessages';
import { mergeMessages } from './messageList';
import { emitSeen, ownTyping } from './signals';

export interface ChatState {
  /** The oldest first. */
  messages: ChatMessage[];
  /** The partner's or the group's name; empty while it isn't known. */
  name: string;
  /** Was pressed long: the menu is open for it. */
  selected?: ChatMessage;
  replyTo?: ChatMessage;
  forwarding?: ChatMessage;
  /** The server ids of own messages that have arrived, and of those that were read. */
  delivered: ReadonlySet<string>;
  seen: ReadonlySet<string>;
  partnerTyping: boolean;
  /**
   * Whether the list has the server's newest messages. Where some were missed, what comes now would stand behind a gap:
   * it waits until the chat is in front.
   */
  newest: 'missed' | 'loading' | 'here';
  /** The newest messages are in front, and read receipts are known to be on. */
  tellsSeen: boolean;
  /** Counts the user's own sends: each brings the list to its end. */
  sends: number;
}

/** What the parts of one conversation screen share. It never changes; what does is in `state`. */
export function createChat(key: ChatKey, userinfo?: ChatInfo) {
  const state = createStore<ChatState>(() => ({
    messages: [],
    name: (key.type === 'group' ? userinfo?.group?.groupName : userinfo?.partner?.name) ?? '',
    delivered: new Set(),
    seen: new Set(),
    partnerTyping: false,
    newest: 'missed',
    tellsSeen: false,
    sends: 0,
  }));
  const deserted = key.type === 'private' && !!userinfo && !userinfo.partner;
  const peer = key.type === 'private' && !deserted ? key.partner : undefined;
  const typing = ownTyping(key);
  // A page that was asked for before a delete still holds the message.
  const removed: MessageIds[] = [];
  const isRemoved = (message: MessageIds) => removed.some((gone) => sameMessage(gone, message));

  return {
    ...key,
    userinfo,
    /** The other account is deleted and has left no id: there is nobody to write to, only messages to read. */
    deserted,
    /** The other person of a private chat. */
    peer,
    state,
    isRemoved,

    merge(records: ChatMessage[], from: 'phone' | 'server') {
      const kept = records.filter((message) => !isRemoved(message));
      if (kept.length) state.setState(({ messages }) => ({ messages: mergeMessages(messages, kept, from) }));
    },

    /** Changes the message with that client id or server id, here and in the store. */
    update: applyMessageUpdate,

    /** Takes messages out of the list and the store. The server isn't told. */
    remove(...gone: MessageIds[]) {
      removed.push(...gone.map(({ id, mongoId }) => ({ id, mongoId })));
      const stays = (message: ChatMessage) => !gone.some((one) => sameMessage(one, message));
      const unlessGone = (message?: ChatMessage) => (message && stays(message) ? message : undefined);
      state.setState(({ messages, selected, replyTo, forwarding }) => ({
        messages: messages.filter(stays),
        selected: unlessGone(selected),
        replyTo: unlessGone(replyTo),
        forwarding: unlessGone(forwarding),
      }));
      return deleteMessages(gone);
    },

    /**
     * Shows, stores and sends a message of any kind, and scrolls to it. Texts and photos carry what is replied to and
     * forwarded; a text also closes those two bars and ends the typing. Rejects when its files can't be kept.
     */
    send(draft: Draft) {
      const { replyTo, forwarding, messages, sends } = state.getState();
      const isText = draft.messagetype === 'text';
      if (isText) typing.stop();
      state.setState({ sends: sends + 1, ...(isText && { replyTo: undefined, forwarding: undefined }) });
      // On a phone whose clock is slow it would stand above what it answers.
      const afterLast = Date.parse(messages.at(-1)?.createdAt ?? '') + 1 || 0;
      return sendDraft(key, draft, {
        createdAt: new Date(Math.max(Date.now(), afterLast)).toISOString(),
        ...((isText || draft.messagetype === 'image') && {
          replyTo: replyTo?.id ?? null,
          forwardedFrom: forwarding?.id ?? null,
          isForwarded: !!forwarding,
        }),
      });
    },

    select: (selected?: ChatMessage) => state.setState({ selected }),
    setReplyTo: (replyTo?: ChatMessage) => state.setState({ replyTo }),
    setForwarding: (forwarding?: ChatMessage) => state.setState({ forwarding }),

    /** The user has changed the composer's text. */
    typed: typing.typed,
    stopTyping: typing.stop,
    /** Tells the partner of a private chat that all is read, if the user allows that. */
    markSeen() {
      if (peer && state.getState().tellsSeen) emitSeen(peer);
    },
  };
}

export type Chat = ReturnType<typeof createChat>;

export const ChatContext = createContext<Chat | undefined>(undefined);

export function useChat() {
  const chat = use(ChatContext);
  if (!chat) throw new Error('Only inside a conversation');
  return chat;
}

/** `useChatState((state) => state.replyTo)` draws anew only when that changes. */
export const useChatState = <Part>(select: (state: ChatState) => Part) => useStore(useChat().state, select);

/** The message that was chosen for this, as it is now: an acknowledgement or an edit can arrive meanwhile. */
export const useChosen = (purpose: 'selected' | 'replyTo' | 'forwarding') =>
  useChatState(({ [purpose]: chosen, messages }) => chosen && messages.find((one) => sameMessage(one, chosen)));

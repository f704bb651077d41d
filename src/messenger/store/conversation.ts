import * as v from 'valibot';
import { flag, id, maybe, maybeNumber, maybeText, number, text } from '#/core/net/schemas';

const Person = v.object({ _id: id, name: text, image: maybeText });

export const ConversationGroup = v.object({ _id: id, groupName: text, groupimage: text, memberCount: maybeNumber });

/** A row of the conversation list. */
export const Conversation = v.object({
  _id: id,
  type: v.fallback(v.picklist(['private', 'group']), 'private'),
  partner: maybe(Person),
  group: maybe(ConversationGroup),
  sender: maybe(Person),
  receiver: maybe(Person),
  lastMsg: v.fallback(
    v.nullable(
      v.object({
        _id: text,
        text: maybeText,
        seen: flag,
        createdAt: text,
        messagetype: maybeText,
        expiresAt: maybeText,
      }),
    ),
    null,
  ),
  unseenMsg: number,
  updatedAt: text,
  createdAt: text,
});
export type Conversation = v.InferOutput<typeof Conversation>;

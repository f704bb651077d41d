import * as v from 'valibot';
import { BASE_URL } from '#/core/config';
import { idOf } from '#/core/idOf';
import { flag, id, maybeText, rowsOf, text } from '#/core/net/schemas';
import type { ChatType } from '../chatParams';
import { type ChatMessage, Extras, formatImages, isLocalAddress, messageExtras, messageKinds } from './message';

/** Which chat, seen from whose side. */
export interface ChatKey {
  me: string;
  /** The other person's id, or the group's. */
  partner: string;
  type: ChatType;
}

const anyId = v.optional(v.pipe(v.unknown(), v.transform(idOf)), '');

// A sender could otherwise name a file on the receiver's phone, and have it shown, saved or forwarded.
const remote = (address = '') => (isLocalAddress(address) ? '' : address);

// Pictures lie on the app's own server, whatever host is named. Another one would learn when and from where a chat is read.
const ownPicture = (address = '') => remote(address.replace(/^https?:[\\/]*[^\\/]*[\\/]*/i, `${BASE_URL}/`));

export const ServerChatMessage = v.object({
  ...Extras.entries,
  _id: id,
  clientMessageId: anyId,
  msgByUserId: anyId,
  messagetype: v.fallback(v.picklist(messageKinds), 'text'),
  text,
  imageUrl: v.optional(v.unknown()),
  audioUrl: text,
  videoUrl: text,
  createdAt: maybeText,
  seen: flag,
  deliveredTo: rowsOf(v.unknown()),
  deleted: flag,
  replyTo: anyId,
  forwardedFrom: anyId,
  isForwarded: flag,
});
export type ServerChatMessage = v.InferOutput<typeof ServerChatMessage>;

/** A message of the server as a record of this chat. */
export function toMessage(sent: ServerChatMessage, { me, partner, type }: ChatKey): ChatMessage {
  const { attachments, sticker, storyReply } = sent;
  const time = Date.parse(sent.createdAt ?? '');
  // What a deleted account wrote stays, without its id.
  const author = sent.msgByUserId || partner;
  return {
    ...messageExtras({
      ...sent,
      attachments: attachments?.filter(({ url }) => remote(url)),
      sticker: remote(sticker?.url) ? sticker : undefined,
      storyReply: storyReply && { ...storyReply, mediaUrl: ownPicture(storyReply.mediaUrl) },
    }),
    id: sent.clientMessageId || sent._id,
    mongoId: sent._id,
    sender: author,
    receiver: type === 'group' || author === me ? partner : me,
    msgByUserId: author,
    type,
    messagetype: sent.messagetype,
    text: sent.text,
    imageUrl: formatImages(sent.imageUrl).map(ownPicture).filter(Boolean),
    audioUrl: remote(sent.audioUrl),
    videoUrl: remote(sent.videoUrl),
    status: 'sent',
    // In one form, so that times can be compared as texts.
    createdAt: Number.isNaN(time) ? '' : new Date(time).toISOString(),
    replyTo: sent.replyTo || null,
    forwardedFrom: sent.forwardedFrom || null,
    isForwarded: sent.isForwarded,
  };
}

import { CHECK_CONNECTION } from '#/core/net/errors';
import { alert, toast } from '#/core/tell';
import { uuid } from '#/core/uuid';
import type { LocalFile } from '#/platform/filePart';
import { files } from '#/platform/files';
import { announce } from '../store/changes';
import { type ChatAttachment, type ChatMessage, isLocalAddress } from '../store/message';
import type { ChatKey } from '../store/serverMessage';
import { insertMessage } from '../store/storedMessages';
import { sendNow, syncPendingMessages } from './queue';
import { needsUpload } from './sendingApi';

/** What a message says. Photos and recordings come as the picker and the recorder give them. */
export type Draft =
  | { messagetype: 'text' | 'contact' | 'location'; text: string }
  | { messagetype: 'image'; photos: LocalFile[] }
  | { messagetype: 'audio'; recording: LocalFile }
  | { messagetype: 'file'; attachments: ChatAttachment[] };

type Content = Partial<ChatMessage> & Pick<ChatMessage, 'messagetype'>;

/** All of them or none: on a full phone nobody would ever delete the others. */
const allKept = (copies: (string | Promise<string>)[]) =>
  Promise.all(copies).catch((error) => {
    for (const copy of copies)
      Promise.resolve(copy)
        .then(files.forget)
        .catch(() => undefined);
    throw error;
  });

async function contentOf(draft: Draft): Promise<Content> {
  if (draft.messagetype === 'audio') return { messagetype: 'audio', audioUrl: await files.keep(draft.recording) };
  if (draft.messagetype !== 'image') return draft;
  return { messagetype: 'image', imageUrl: await allKept(draft.photos.map(files.keep)) };
}

/** Shows the message, stores it, and only then lets it go out. */
async function post({ me, partner, type }: ChatKey, content: Content) {
  if (!me) return toast({ type: 'error', title: 'Not signed in', position: 'bottom' });
  const message: ChatMessage = {
    id: ['contact', 'location'].includes(content.messagetype) ? String(Date.now()) : uuid(),
    mongoId: null,
    sender: me,
    receiver: partner,
    msgByUserId: me,
    type,
    groupid: type === 'group' ? partner : null,
    text: '',
    imageUrl: [],
    audioUrl: '',
    videoUrl: '',
    status: 'pending',
    createdAt: new Date().toISOString(),
    replyTo: null,
    forwardedFrom: null,
    isForwarded: false,
    ...content,
  };
  const isFile = message.messagetype === 'file';
  if (!isFile) announce({ added: message });
  const stored = await insertMessage(message);
  if (isFile && !stored) throw new Error('Could not save the outgoing message');
  if (isFile) announce({ added: message });
  if (stored) return void (needsUpload(message) ? syncPendingMessages() : sendNow(message));
  // The queue sends rows: what couldn't be stored has this one try.
  void sendNow(message).then((ack) => {
    if (ack) return;
    announce({ id: message.id, changes: { status: 'failed' } });
    alert('Message not sent', CHECK_CONNECTION);
  });
}

/** Ends when the message is stored, without waiting for the server. */
export const sendDraft = async (chat: ChatKey, draft: Draft, more: Partial<ChatMessage> = {}) =>
  post(chat, { ...(await contentOf(draft)), ...more });

/** A copy gets files of its own: a deleted message takes its files with it. */
const copyOf = (address: string) => (isLocalAddress(address) ? files.keep(files.kept(address)) : address);

/** Sends the same again, to any chat. */
export async function forwardMessage(original: ChatMessage, to: ChatKey) {
  const { messagetype, text, videoUrl, attachments, sticker } = original;
  await post(to, {
    messagetype,
    text,
    videoUrl,
    attachments,
    sticker,
    imageUrl: await allKept(original.imageUrl.map(copyOf)),
    audioUrl: await copyOf(original.audioUrl),
    forwardedFrom: original.id,
    isForwarded: true,
  });
}

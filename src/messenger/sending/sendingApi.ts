import type { Socket } from 'socket.io-client';
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { formParts } from '#/core/net/formParts';
import { accepted } from '#/core/net/http';
import { flag, id, maybeText } from '#/core/net/schemas';
import { mediaUrl } from '#/core/media/mediaUrl';
import { files } from '#/platform/files';
import { type ChatMessage, isLocalAddress } from '../store/message';

/** Milliseconds in which nothing has moved: all that waits behind an upload would wait as long. */
const STALL_TIME = 120_000;

const upload = async (path: string, form: FormData) => (await apiClient.post(path, form, { timeout: STALL_TIME })).data;

async function uploadVoiceFile(address: string) {
  const form = await formParts([['file', { ...files.kept(address), name: 'voice.mp4', type: 'audio/mp4' }]]);
  return v.parse(v.object({ url: id }), await upload('/apis/voice/addvoice', form)).url;
}

async function pushingPendingimage(addresses: string[]) {
  const form = await formParts(addresses.map((address) => ['files', files.kept(address)]));
  const answer = await upload('/apis/voice/addimages', form);
  const { data } = v.parse(v.object({ data: v.pipe(v.array(v.object({ url: id })), v.nonEmpty()) }), answer);
  return data.flatMap((one) => mediaUrl(one) ?? []);
}

export const needsUpload = ({ imageUrl, audioUrl }: ChatMessage) => [...imageUrl, audioUrl].some(isLocalAddress);

/** The message with the server's addresses in place of its files on the phone. */
export const uploaded = async (message: ChatMessage): Promise<ChatMessage> => ({
  ...message,
  imageUrl: message.imageUrl.some(isLocalAddress) ? await pushingPendingimage(message.imageUrl) : message.imageUrl,
  audioUrl: isLocalAddress(message.audioUrl) ? await uploadVoiceFile(message.audioUrl) : message.audioUrl,
});

const contentOf = (message: ChatMessage) => ({
  sender: message.sender,
  receiver: message.receiver,
  text: message.text,
  imageUrl: message.imageUrl.length ? message.imageUrl : '',
  videoUrl: message.videoUrl,
  audioUrl: message.audioUrl,
  type: message.type,
  messagetype: message.messagetype,
  createdAt: message.createdAt,
  // Also when it goes out late: a reply without its quote says something else.
  replyTo: message.replyTo,
  forwardedFrom: message.forwardedFrom,
  isForwarded: message.isForwarded,
});

const SendMessageAck = v.object({
  success: flag,
  mongoId: maybeText,
  expiresAt: maybeText,
  blocked: flag,
  error: maybeText,
});

const ACK_TIME = 15_000;

/** Rejects when no acknowledgement comes: in time, before the connection is lost, or one that can be read. */
export async function sendWithAck(socket: Socket, message: ChatMessage) {
  const ack: unknown = await socket.timeout(ACK_TIME).emitWithAck('sendMessage', {
    id: message.id,
    groupId: message.type === 'group' ? message.receiver : null,
    clientMessageId: message.id,
    convoId: `${message.sender}_${message.receiver}`,
    ...contentOf(message),
    attachments: message.attachments,
    sticker: message.sticker,
  });
  if (!v.is(v.looseObject({}), ack)) throw new Error('The acknowledgement can’t be read');
  return v.parse(SendMessageAck, ack);
}

export function postMessage(message: ChatMessage) {
  const payload = { _id: message.id, clientMessageId: message.id, ...contentOf(message) };
  return accepted(apiClient.post('/apis/send-message', { payload }));
}

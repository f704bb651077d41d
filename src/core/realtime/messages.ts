import { idOf } from '#/core/idOf';
import { shorten } from '#/core/shorten';
import { t } from '#/i18n/t';

/** What the unread counts and the banner need of a chat message. */
export interface ChatMessage {
  _id: string;
  senderId: string;
  groupId: string;
  /** What a banner says of it. */
  summary: string;
}

const filled = (value: unknown) => (Array.isArray(value) ? value.length > 0 : Boolean(value));

function summaryOf({ messagetype, text, audioUrl, videoUrl, imageUrl, attachments }: Record<string, unknown>) {
  // Their text is JSON.
  if (messagetype === 'location') return t('📍 Location');
  if (messagetype === 'contact') return t('👤 Contact');
  const written = typeof text === 'string' ? text.trim() : '';
  if (written) return shorten(written);
  if (filled(audioUrl)) return t('🎤 Voice message');
  if (filled(videoUrl)) return t('🎥 Video');
  if (filled(imageUrl)) return t('📷 Photo');
  return t(filled(attachments) ? '📎 Attachment' : 'Sent you a message');
}

/** The event holds one message, a list of them, or is the message itself. Those without a sender are left out. */
export function readMessages(payload: unknown): ChatMessage[] {
  const { messages, groupId } = (payload ?? {}) as Record<string, unknown>;
  return [messages ?? payload].flat().flatMap((sent) => {
    const message = (sent ?? {}) as Record<string, unknown>;
    const senderId = idOf(message.msgByUserId) || idOf(message.sender);
    return senderId
      ? { _id: idOf(message), senderId, groupId: idOf(message.group) || idOf(groupId), summary: summaryOf(message) }
      : [];
  });
}

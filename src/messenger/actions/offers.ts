import { offersTranslation } from '#/i18n/offersTranslation';
import type { ChatMessage } from '../store/message';

const EDIT_TIME = 900_000;

/** What the menu offers for a message, beside what it always does. */
export function offersFor(message: ChatMessage, me: string, now: number) {
  const onServer = /^[0-9a-f]{24}$/i.test(message.mongoId ?? message.id);
  const own = message.msgByUserId === me;
  const readable = message.messagetype === 'text' && !message.encrypted;
  return {
    react: onServer,
    edit: onServer && own && readable && now - Date.parse(message.createdAt) < EDIT_TIME,
    report: onServer && !own,
    translate: readable && offersTranslation(message.text),
  };
}

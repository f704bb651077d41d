import { useState } from 'react';
import { alert, alertFailure } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { LANGUAGES } from '#/i18n/languages';
import { getLanguage } from '#/i18n/t';
import { translate } from '#/i18n/translationApi';
import { applyMessageUpdate } from '../store/changes';
import type { ChatMessage } from '../store/message';
import { editMessage, reactTo, reportMessage } from './actionsApi';

const languageName = (code = '') => LANGUAGES.find((one) => one.code.toLowerCase() === code.toLowerCase())?.english;

const notUpdated = (error: unknown) => alertFailure(error, (error as Error).message, 'Could not update message');
const failedAs = (title: string) => (error: unknown) => alertFailure(error, 'Please try again.', title);

/** What the menu asks the server for, one request at a time. */
export function useMessageMenu(message: ChatMessage, onClose: () => void) {
  const target = message.mongoId ?? message.id;
  const [translation, setTranslation] = useState<{ text: string; from?: string }>();
  const { run, busy } = useAction((work: () => Promise<void>, onFail: (error: unknown) => void) =>
    work().catch(onFail),
  );

  function update(changes: Partial<ChatMessage>) {
    void applyMessageUpdate(target, changes);
    onClose();
  }

  return {
    busy,
    translation,
    react: (emoji: string) => run(async () => update({ reactions: await reactTo(target, emoji) }), notUpdated),
    edit: (text: string) => run(async () => update({ text, editedAt: await editMessage(target, text) }), notUpdated),
    translate: () =>
      run(async () => {
        const { text, source } = await translate(message.text, getLanguage());
        if (text) setTranslation({ text, from: languageName(source) });
      }, failedAs('Could not translate')),
    report: (reason: string) =>
      run(async () => {
        const duplicate = await reportMessage(target, reason);
        onClose();
        if (duplicate) alert('Already reported', "You've already reported this message. Our team is reviewing it.");
        else
          alert(
            'Thanks for reporting',
            "Our team will review it. This message and the few around it are shared with them so they can see what happened. We'll let you know what we decide.",
          );
      }, failedAs('Could not report')),
  };
}

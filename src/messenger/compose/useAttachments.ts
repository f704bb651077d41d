import { useState } from 'react';
import { pickSeveral } from '#/core/media/pickSeveral';
import { alert, alertFailure } from '#/core/tell';
import type { LocalFile } from '#/platform/filePart';
import { picker } from '#/platform/picker';
import type { Fix } from '#/platform/position';
import { reachability } from '#/platform/reachability';
import type { Chat } from '../conversation/chat';
import { useLoadedSettings } from '../settings/useMessengerSettings';
import { uploadAttachments } from './attachmentsApi';
import type { ContactCard } from './ShareContactModal';

const qualities = {
  best: { quality: 1, maxSide: 4096 },
  auto: { quality: 0.8, maxSide: 4096 },
  saver: { quality: 0.5, maxSide: 1280 },
};

const wordsOf = (error: unknown) => (error as Error).message;

/** Chosen at once. */
const MOST_MEDIA = 10;

async function sendFiles(chat: Chat, picked: LocalFile[]) {
  if ((await reachability.ask()).isConnected === false)
    return alert('Connect to send files', 'An internet connection is needed to upload these files.');
  try {
    const { attachments, rejected } = await uploadAttachments(picked);
    if (rejected.length) alert('Some files were rejected', rejected.map(({ reason }) => reason).join('\n'));
    if (!attachments.length) throw new Error('No files were uploaded');
    await chat.send({ messagetype: 'file', attachments });
  } catch (error) {
    alertFailure(error, wordsOf(error), 'Could not send files');
  }
}

/** What the options panel sends. */
export function useAttachments(chat: Chat) {
  const quality = qualities[useLoadedSettings().settings.storage.uploadQuality] ?? qualities.auto;
  // A file has no bubble until it is uploaded, and the next one can be chosen meanwhile.
  const [uploads, setUploads] = useState(0);

  async function upload(picked: LocalFile[]) {
    setUploads((count) => count + 1);
    await sendFiles(chat, picked);
    setUploads((count) => count - 1);
  }

  async function sendMedia(picked: LocalFile[]) {
    if (picked.some(({ type }) => type.startsWith('video/'))) await upload(picked);
    else if (picked.length) await chat.send({ messagetype: 'image', photos: picked });
  }

  return {
    uploading: uploads > 0,
    takePhoto: () =>
      picker
        .camera(quality)
        .then((photo) => photo && sendMedia([photo]))
        .catch((error) => alert('Camera error', wordsOf(error) || 'Could not take that photo.')),
    pickMedia: () =>
      pickSeveral({ kind: 'both', limit: MOST_MEDIA, ...quality })
        .then((picked) => sendMedia(picked.slice(0, MOST_MEDIA)))
        .catch(() => alert('Could not send files', 'Please try again.')),
    pickDocument: () =>
      picker.document().then(
        (file) => file && upload([file]),
        () => undefined,
      ),
    sendContact: (card: ContactCard) => void chat.send({ messagetype: 'contact', text: JSON.stringify([card]) }),
    sendLocation: ({ latitude, longitude }: Fix) =>
      chat.send({ messagetype: 'location', text: JSON.stringify({ latitude, longitude }) }),
  };
}

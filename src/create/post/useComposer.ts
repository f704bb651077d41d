import { useState } from 'react';
import { pickSeveral } from '#/core/media/pickSeveral';
import { useUnfinished } from '#/core/navigation/leaveQuestions';
import { useUser } from '#/core/session/UserProvider';
import { alert } from '#/core/tell';
import { useAction } from '#/core/useAction';
import type { MusicTrack } from '../musicTrack';
import { useHomeAfterPost } from '../useHomeAfterPost';
import { usePreviewSound } from '../usePreviewSound';
import { sendPost } from './composerApi';
import { canPost, EMPTY_DRAFT, fieldsOf, MOST_PHOTOS, type PostDraft } from './draft';

export function useComposer() {
  const { user } = useUser();
  const [draft, setDraft] = useState(EMPTY_DRAFT);
  const change = (part: Partial<PostDraft>) => setDraft((now) => (now.sending ? now : { ...now, ...part }));
  const preview = usePreviewSound();
  const { published, goHome } = useHomeAfterPost();
  useUnfinished(canPost(draft) && !draft.sending && !published);

  function play(track: MusicTrack) {
    change({ track });
    preview.play(track, {
      loop: true,
      onFail: () => alert('Music unavailable', 'This track could not be played. Choose another one.'),
    });
  }

  function toggle() {
    if (preview.playing) preview.pause();
    else if (preview.track) preview.resume();
    else if (draft.track) play(draft.track);
  }

  function remove() {
    preview.stop();
    change({ track: undefined });
  }

  const send = useAction(
    async () => {
      const setSending = (sending: boolean) => setDraft((now) => ({ ...now, sending }));
      setSending(true);
      const taken = await sendPost(draft.photos, fieldsOf(draft, user?._id ?? '')).finally(() => setSending(false));
      if (!taken) return;
      remove();
      goHome();
    },
    () => alert('Upload Failed', 'Something went wrong on the server.'),
  );

  const pick = useAction(
    async () => {
      const photos = await pickSeveral({ limit: MOST_PHOTOS, maxPixels: 4_000_000 });
      if (photos.length) change({ photos: photos.slice(0, MOST_PHOTOS) });
    },
    () => undefined,
  );

  return {
    draft,
    change,
    send: send.run,
    pickMedia: pick.run,
    /** It is on its way, or waits for photos that are still being read. */
    busy: send.busy || pick.busy,
    music: { playing: preview.playing, play, pause: preview.pause, toggle, remove },
  };
}

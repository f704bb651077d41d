import { type RefObject, useRef, useState } from 'react';
import type { View } from 'react-native';
import { serverMessage } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { publishStory, type StoryMediaFile, type UploadedMedium, uploadStoryMedia } from '#/dodovu/reels/storyApi';
import { flatten } from '#/platform/flatten';
import { useHomeAfterPost } from '../useHomeAfterPost';
import { isVideo, sameFile, type StoryDraft } from './draft';
import { captionOf } from './textLayers';

async function fileOf(draft: StoryDraft, canvas: View): Promise<StoryMediaFile> {
  if (isVideo(draft)) return draft.media!;
  const { uri } = await flatten(canvas, 'jpg');
  return { uri, type: 'image', mimeType: 'image/jpeg', fileName: 'story.jpg' };
}

/** A photo has its look and its texts in its pixels; a video's travel beside it. */
function publish(draft: StoryDraft, media: UploadedMedium[]) {
  const { layers, look, track } = draft;
  const music = track && { id: track._id };
  if (!isVideo(draft)) return publishStory(media, '', { music });
  return publishStory(media, captionOf(layers), { music, filterName: look === 'normal' ? undefined : look });
}

/** Uploads and publishes. Another try after a failure uploads only if the picture has changed. */
export function useShare(draft: StoryDraft, canvas: RefObject<View | null>) {
  const [percent, setPercent] = useState(0);
  const uploaded = useRef<{ draft: StoryDraft; media: UploadedMedium[] }>(null);
  const { published, goHome } = useHomeAfterPost();
  const { run, busy } = useAction(
    async () => {
      if (!uploaded.current || !sameFile(uploaded.current.draft, draft)) {
        setPercent(0);
        uploaded.current = { draft, media: await uploadStoryMedia(await fileOf(draft, canvas.current!), setPercent) };
      }
      setPercent(100);
      await publish(draft, uploaded.current.media);
      goHome();
    },
    (error) => alert('Story not shared', serverMessage(error, (error as Error).message || 'Please try again.')),
  );
  return { share: run, sharing: busy, percent, published };
}

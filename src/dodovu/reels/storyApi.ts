import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { formParts } from '#/core/net/formParts';
import { accepted } from '#/core/net/http';
import { rowsOf } from '#/core/net/schemas';

/** A photo or video on this phone. */
export interface StoryMediaFile {
  uri: string;
  /** Anything but "video" is a photo. */
  type?: string;
  fileName?: string | null;
  mimeType?: string | null;
  /** Seconds. */
  duration?: number | null;
}

/** Goes back to the server as it came. */
const UploadedMedium = v.looseObject({});
export type UploadedMedium = v.InferOutput<typeof UploadedMedium>;

/** The first step of publishing. `onProgress` hears whole percentages. */
export async function uploadStoryMedia(file: StoryMediaFile, onProgress?: (percent: number) => void) {
  const [name, type] = file.type === 'video' ? ['story.mp4', 'video/mp4'] : ['story.jpg', 'image/jpeg'];
  const form = await formParts([
    ['file', { uri: file.uri, name: file.fileName || name, type: file.mimeType || type }],
    ['duration', file.duration || undefined],
  ]);
  const { data } = await apiClient.post('/apis/posting/media/upload', form, {
    onProgress: (part) => onProgress?.(Math.round(part * 100)),
  });
  const media = v.parse(rowsOf(UploadedMedium), (data as { media?: unknown } | null)?.media);
  if (!media.length) throw new Error('Upload did not return your media. Please try again.');
  return media;
}

interface StoryOptions {
  /** The track's id. */
  music?: { id: string } | null;
  /** One of `STORY_FILTERS`, for a video: a photo carries its look in its pixels. */
  filterName?: string | null;
}

export async function publishStory(media: UploadedMedium[], caption = '', { music, filterName }: StoryOptions = {}) {
  const story = {
    posttype: 'Story',
    media,
    caption,
    status_draft_publish: 'Publish',
    ...(music && { music }),
    ...(filterName && { effects: { filterName } }),
  };
  return (await accepted(apiClient.post('/apis/feed/posts', story))).data;
}

import { useState } from 'react';
import { currentUserId } from '#/core/session/storedUser';
import { alert, toast, type Toast } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { useHomeAfterPost } from '#/create/useHomeAfterPost';
import { picker } from '#/platform/picker';
import { submitTemplate, uploadImages } from './templatesApi';

const say = (type: Toast['type'], title: string, detail?: string) =>
  toast({ type, title, detail, position: 'bottom', time: 4000 });
const wentWrong = () => say('error', 'Something went wrong');

/** From empty slots to the submitted reel. */
export function useTemplate({ videoUrl, clip, durations }: ReactNavigation.RootParamList['CreateTemplate']) {
  const [slots, setSlots] = useState(() => Array.from({ length: Number(clip) || 0 }, () => ''));
  /** Nothing has come of the photos, however the server said so: any of them may be changed. */
  const [refused, setRefused] = useState(false);
  const [renderedPath, setRenderedPath] = useState<string>();
  const { goHome } = useHomeAfterPost();
  const full = slots.every(Boolean);

  const render = useAction(async () => {
    setRefused(true);
    const path = await uploadImages(slots, durations, await currentUserId(), videoUrl);
    setRenderedPath(path);
    setRefused(!path);
    if (path) say('success', 'Success!', 'Video Created Successfully');
    else say('error', 'Error!', 'Having issue with images please change ur image its corrupt');
  }, wentWrong);

  const pick = useAction(
    async (slot: number) => {
      if (full && (!refused || render.busy)) return alert(`You can only select ${slots.length} images`);
      // The server makes a video of them, and takes only still ones.
      const [photo] = await picker.library({ maxSide: 1920, quality: 0.9, still: true });
      if (photo) setSlots((held) => held.map((uri, index) => (index === slot ? photo.uri : uri)));
    },
    () => alert('Could not open that photo', 'Choose another one.'),
  );

  const submit = useAction(async (caption: string) => {
    const userId = await currentUserId();
    if (!userId) return alert('Error', 'User not logged in');
    if (!(await submitTemplate(renderedPath!, caption, userId))) return say('error', 'Upload failed');
    say('success', 'Post is processing, please wait...');
    goHome();
  }, wentWrong);

  return {
    slots,
    handleImagePick: pick.run,
    handleNextPress: () => (full ? render.run() : say('error', 'Error!', 'Please select all required clips')),
    rendering: render.busy,
    renderedPath,
    handleSubmitPost: submit.run,
    submitting: submit.busy,
  };
}

import { type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';
import { useInFront } from '#/core/inFront';
import { useLeaveQuestion } from '#/core/navigation/leaveQuestions';
import { useBackWithin } from '#/core/navigation/useBackWithin';
import { alert } from '#/core/tell';
import { sound } from '#/platform/sound';
import { trackAddress } from '../musicTrack';
import { isPhoto, LONGEST_VIDEO, type StoryDraft } from './draft';
import { newTextLayer, type StoryTextLayer } from './textLayers';
import { useShare } from './useShare';
import { tellNoPhoto, tellTooLong } from './useStoryCamera';
import { useTransform } from './useTransform';

/** A recording that ended by itself is a little longer than its limit. */
const LEEWAY = 0.5;

export function useStoryEditor(
  begun: StoryDraft,
  canvas: RefObject<View | null>,
  onDiscard: (draft: StoryDraft) => void,
) {
  const [draft, setDraft] = useState(begun);
  const change = (part: Partial<StoryDraft>) => setDraft((now) => ({ ...now, ...part }));
  const [panel, setPanel] = useState<'looks' | 'adjust'>();
  const [choosingMusic, setChoosingMusic] = useState(false);
  // A text story begins with typing.
  const [edited, setEdited] = useState(() => (begun.media ? undefined : newTextLayer()));
  const { share, sharing, percent, published } = useShare(draft, canvas);

  function edit(layer?: StoryTextLayer) {
    setPanel(undefined);
    setEdited(layer);
  }

  const transform = useTransform({
    ids: draft.layers.map(({ id }) => id),
    photo: isPhoto(draft),
    disabled: sharing,
    onTap: (id) => edit(draft.layers.find((layer) => layer.id === id)),
    onChange: () => setDraft((now) => ({ ...now, moves: now.moves + 1 })),
  });

  const running = useInFront() && !sharing;
  const heard = running && !choosingMusic ? draft.track : undefined;
  useEffect(() => heard && sound.play(trackAddress(heard), { loop: true }).close, [heard]);

  function close() {
    if (sharing) return;
    alert('Discard this story?', 'Your changes will be lost.', [
      { text: 'Keep editing', style: 'cancel' },
      { text: 'Discard', style: 'destructive', onPress: () => onDiscard(draft) },
    ]);
  }
  useBackWithin(true, close);
  useLeaveQuestion(!published, close);

  return {
    draft,
    change,
    transform,
    panel,
    togglePanel: (next: typeof panel) => setPanel(next === panel ? undefined : next),
    choosingMusic,
    setChoosingMusic,
    edited,
    edit,
    videoPaused: !running || !!edited || choosingMusic,
    onLoad(seconds = 0) {
      const ready = seconds <= LONGEST_VIDEO + LEEWAY;
      change({ ready });
      if (!ready) tellTooLong();
    },
    onError() {
      change({ ready: false });
      if (isPhoto(draft)) tellNoPhoto();
      else alert('Video unavailable', 'Choose another video.');
    },
    share,
    sharing,
    percent,
    close,
  };
}

export type StoryEditing = ReturnType<typeof useStoryEditor>;

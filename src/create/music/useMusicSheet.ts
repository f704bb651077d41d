import { useState } from 'react';
import { usePagedList } from '#/core/usePagedList';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import type { MusicTrack } from '../musicTrack';
import { useLastLoaded } from '../useLastLoaded';
import { usePreviewSound } from '../usePreviewSound';
import { searchMusic } from './musicApi';

export function useMusicSheet() {
  const search = useSearchAsYouType({ delay: 350 });
  const list = usePagedList({
    name: ['music', search.term],
    load: (page, signal) => searchMusic(search.term, Number(page ?? 1), signal),
    idOf: (track) => track._id,
    gcTime: 0,
  });
  const tracks = useLastLoaded(list.status === 'ready' ? list.rows : undefined);
  const preview = usePreviewSound();
  const [unplayable, setUnplayable] = useState<MusicTrack>();

  return {
    typed: search.typed,
    term: search.term,
    setTyped(text: string) {
      setUnplayable(undefined);
      search.setTyped(text);
    },
    list,
    tracks,
    preview,
    unplayable,
    toggle(track: MusicTrack) {
      setUnplayable(undefined);
      if (preview.track?._id === track._id) preview.stop();
      else preview.play(track, { onFail: () => setUnplayable(track) });
    },
  };
}

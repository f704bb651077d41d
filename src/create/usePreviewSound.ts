import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type Playback, sound } from '#/platform/sound';
import { type MusicTrack, trackAddress } from './musicTrack';

interface PreviewOptions {
  loop?: boolean;
  /** It has loaded, and is still the one chosen. */
  onReady?: () => void;
  /** It couldn't be loaded, or broke off. */
  onFail?: () => void;
}

interface Held {
  track: MusicTrack;
  loaded?: boolean;
  paused?: boolean;
}

/** A screen's one track: only the last choice plays, another screen on top pauses it, and leaving ends it. */
export function usePreviewSound() {
  const navigation = useNavigation();
  const playback = useRef<Playback>(null);
  const [held, setHeld] = useState<Held>();

  function play(track: MusicTrack, { loop, onReady, onFail }: PreviewOptions = {}) {
    playback.current?.close();
    playback.current = sound.play(trackAddress(track), {
      loop,
      onReady() {
        setHeld((now) => now && { ...now, loaded: true });
        onReady?.();
      },
      onEnd(why) {
        setHeld(undefined);
        if (why === 'failed') onFail?.();
      },
    });
    setHeld({ track });
  }

  function stop() {
    playback.current?.close();
    setHeld(undefined);
  }

  function pause() {
    playback.current?.pause();
    setHeld((now) => now && { ...now, paused: true });
  }

  function resume() {
    playback.current?.resume();
    setHeld((now) => now && { ...now, paused: false });
  }

  const covered = useEffectEvent(pause);
  useEffect(() => navigation.addListener('blur', () => covered()), [navigation]);
  useEffect(() => () => playback.current?.close(), []);

  return {
    /** What loads, plays or is paused; none once it has ended, failed or given way to another sound of the app. */
    track: held?.track,
    loading: !!held && !held.loaded,
    playing: !!held?.loaded && !held.paused,
    play,
    pause,
    resume,
    stop,
  };
}

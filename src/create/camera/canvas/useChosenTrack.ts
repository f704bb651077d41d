import { useEffect, useRef, useState } from 'react';
import { mediaUrl } from '#/core/media/mediaUrl';
import { type Playback, sound } from '#/platform/sound';

interface Track {
  _id: string;
  musicname: string;
  musicfile: string;
}

interface ChosenTrackOptions {
  /** It repeats, and counts as chosen even if it can't be played. Otherwise it plays once, and counts once it has loaded. */
  loop?: boolean;
  /** The upload names the file as the library does, not by its whole address. */
  libraryPath?: boolean;
}

/** The track of a reel or a story while it is edited. Only the last choice plays, and leaving stops it. */
export function useChosenTrack({ loop = false, libraryPath = false }: ChosenTrackOptions = {}) {
  const [name, setName] = useState<string>();
  const [choice, setChoice] = useState<{ id: string; file: string }>();
  const playback = useRef<Playback>(undefined);
  const interrupted = useRef<Track>(undefined);

  useEffect(() => () => playback.current?.close(), []);

  function silence() {
    playback.current?.close();
    interrupted.current = undefined;
  }

  function choose(track: Track) {
    const address = mediaUrl(track.musicfile)!;
    const take = () => {
      setName(track.musicname);
      setChoice({ id: track._id, file: libraryPath ? track.musicfile : address });
    };
    silence();
    if (loop) take();
    else setName(undefined);
    playback.current = sound.play(address, {
      loop,
      onReady: take,
      onEnd(why) {
        if (!loop) setName(undefined);
        else if (why === 'replaced') interrupted.current = track;
      },
    });
  }

  return {
    /** For the pill. A track that plays once loses it at its end, and stays chosen. */
    name,
    /** For the upload. */
    choice,
    choose,
    /** Stops it and takes it out of the upload. */
    remove() {
      silence();
      setName(undefined);
      setChoice(undefined);
    },
    /** For when the music sheet closes: a loop that a preview in there has ended plays again. */
    resume() {
      if (interrupted.current) choose(interrupted.current);
    },
  };
}

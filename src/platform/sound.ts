import ringtone from '../../assets/ringtone.wav';
import { audio } from './audio';
import type { LocalFile } from './filePart';
import { oneSound } from './oneSound';
import { permissions } from './permissions';
import { phoneSound } from './phoneSound';

export interface PlayOptions {
  loop?: boolean;
  /** From 0 to 1. */
  volume?: number;
  /** In seconds. */
  startAt?: number;
  /** Loads, and waits for `resume`. */
  paused?: boolean;
  /** Plays beside the app's one sound, which it neither ends nor is ended by. */
  overlaps?: boolean;
  /** It has loaded. */
  onReady?: () => void;
  /** A few times a second; `length` is 0 where it isn't known. */
  onProgress?: (seconds: number, length: number) => void;
  /** Told once, and not after `close`. "replaced": another sound or a recording began, or the phone has stopped it. */
  onEnd?: (why: 'finished' | 'failed' | 'replaced') => void;
}

/** All three may be called at any time: before the sound has loaded, and after its end. */
export interface Playback {
  pause: () => void;
  resume: () => void;
  close: () => void;
}

export interface Recording {
  /** Rejects when the microphone is refused or doesn't start. */
  started: Promise<void>;
  /** Stops and gives what was recorded; rejects when that is nothing. */
  finish: () => Promise<LocalFile>;
  /** Stops and discards, also while the permission is still being asked for. */
  close: () => void;
}

/** Ends the session that has the speaker or the microphone. */
let replace: (() => void) | undefined;

function takeOver(next: () => void) {
  const former = replace;
  replace = next;
  former?.();
}

function play(source: string | number, options: PlayOptions = {}): Playback {
  const { loop = false, volume = 1, startAt = 0, onProgress, onEnd } = options;
  let paused = options.paused;
  let state: 'loading' | 'ready' | 'closed' = 'loading';

  function close() {
    if (state === 'closed') return;
    state = 'closed';
    oneSound.end(giveWay);
    stopListening();
    player.release();
  }

  const end: PlayOptions['onEnd'] = (why) => {
    if (state === 'closed') return;
    close();
    onEnd?.(why);
  };

  function follow() {
    if (state !== 'ready') return;
    if (!options.overlaps) oneSound[paused ? 'end' : 'begin'](giveWay);
    player[paused ? 'pause' : 'play']();
  }

  function setPaused(wanted: boolean) {
    paused = wanted;
    follow();
  }

  const player = audio.load({
    source,
    loop,
    volume: Math.min(Math.max(volume, 0), 1),
    startAt,
    onReady() {
      if (state !== 'loading') return;
      state = 'ready';
      if (!paused) follow();
      options.onReady?.();
    },
    onProgress: (seconds, length) => state === 'ready' && onProgress?.(seconds, length),
    // A loop goes with what is on the screen, and plays on when the phone lets it.
    onPause: () => state === 'ready' && !paused && !loop && end('replaced'),
    onEnd: end,
  });
  // A call may be heard by everybody, and beside a video.
  const giveWay = () => source === ringtone || end('replaced');
  const stopListening = phoneSound.onHeadphonesGone(giveWay);
  if (!options.overlaps) takeOver(() => end('replaced'));
  return { pause: () => setPaused(true), resume: () => setPaused(false), close };
}

function record(onInterrupted?: () => void): Recording {
  let file: Promise<LocalFile> | undefined;

  function interrupt() {
    if (file) return;
    close();
    onInterrupted?.();
  }

  async function start() {
    if (!(await permissions.request('microphone'))) throw new Error('Please enable microphone access.');
    return file ? undefined : audio.record(interrupt);
  }

  const starting = start();
  const finish = () =>
    (file ??= starting.then((stop) => (stop ? stop() : Promise.reject(new Error('Nothing was recorded')))));
  const close = () => void finish().catch(() => undefined);
  takeOver(interrupt);
  return { started: starting.then(() => undefined), finish, close };
}

/** The app's one sound: whatever begins ends what ran before. Whoever starts a session closes it. */
export const sound = {
  /** Plays what lies at an address, as soon as it has loaded. */
  play: (address: string, options?: PlayOptions) => play(address, options),
  /** The ringtone, until it is closed. */
  ring: () => play(ringtone, { loop: true }),
  /** A voice note; asks for the permission itself. After `onInterrupted`, as by a ring, `finish` gives what was said so far. */
  record,
};

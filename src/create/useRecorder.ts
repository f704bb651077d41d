import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useInFront } from '#/core/inFront';
import type { CameraProblem, CameraSession, CameraSide, CameraViewProps, Clip } from '#/platform/cameraSession';
import { permissions } from '#/platform/permissions';

type Needed = 'camera' | 'microphone';
type Explain = (permission: Needed) => Promise<boolean>;

interface RecorderOptions {
  /** The side that it opens with. */
  side: CameraSide;
  /** Off while the screen shows something else in the camera's place. */
  shown: boolean;
  /** Seconds after which a recording ends by itself; it may change meanwhile. */
  limit: number;
  onClip: (clip: Clip) => void;
  /** The recording failed; `recording` and `seconds` are reset. */
  onFail: (error: Error) => void;
  /** Once, when the user doesn't allow the camera or the microphone. */
  onRefused?: () => void;
  /** After an earlier refusal: says what a permission is for, and whether to ask again. */
  explain?: Explain;
}

/** Milliseconds. Stopped sooner, a recording may hold no frame and be no file. */
const SHORTEST = 700;

async function askForBoth(explain?: Explain) {
  const ask = (name: Needed) => permissions.request(name, explain && (() => explain(name))).catch(() => false);
  return { camera: await ask('camera'), microphone: await ask('microphone') };
}

const readBoth = async () => ({
  camera: await permissions.has('camera'),
  microphone: await permissions.has('microphone'),
});

/** Asks when the screen opens, and looks again whenever the user comes back, perhaps from the settings. */
function useAllowed(explain?: Explain) {
  const [allowed, setAllowed] = useState<Record<Needed, boolean>>();
  const ask = useEffectEvent(() => askForBoth(explain));
  useEffect(() => {
    const asked = ask().then(setAllowed);
    // The phone's question itself sends the app to the background.
    const comeBack = () => asked.then(readBoth).then(setAllowed, () => undefined);
    const subscription = AppState.addEventListener('change', (state) => state === 'active' && comeBack());
    return () => subscription.remove();
  }, []);
  return allowed;
}

/** Records until `stopped` fulfils. */
async function record(session: CameraSession, stopped: Promise<unknown>, onSeconds: (seconds: number) => void) {
  const { clip, stop } = await session.record();
  const began = Date.now();
  // By the clock: a timer's ticks come late, and over a minute the clip would become too long.
  const timer = setInterval(() => onSeconds(Math.floor((Date.now() - began) / 1000)), 100);
  void Promise.all([stopped, new Promise((long) => setTimeout(long, SHORTEST))]).then(stop);
  return clip.finally(() => clearInterval(timer));
}

/**
 * A screen's camera: permissions, side, photos and timed recordings. Draw `<CameraView {...view} />` while there is a
 * `view`. The camera runs only while its screen is in front; leaving the app ends a recording and keeps its clip.
 */
export function useRecorder({ shown, limit, explain, ...options }: RecorderOptions) {
  const allowed = useAllowed(explain);
  const inFront = useInFront();
  const [side, setSide] = useState(options.side);
  const [session, setSession] = useState<CameraSession>();
  const [reported, setReported] = useState<CameraProblem>();
  const [seconds, setSeconds] = useState<number>();
  const stopper = useRef<() => void>(null);
  // A clip arrives long after the press, and perhaps after the screen has gone.
  const latest = useRef<typeof options>(null);
  useEffect(() => {
    latest.current = options;
    return () => {
      latest.current = null;
    };
  });

  const recording = seconds !== undefined;
  const problem: CameraProblem | undefined = allowed && !allowed.camera ? { kind: 'refused' } : reported;
  const refused = problem?.kind === 'refused' || allowed?.microphone === false || session?.microphone === false;
  const toldRefusal = useRef(false);
  useEffect(() => {
    if (!refused || toldRefusal.current) return;
    toldRefusal.current = true;
    latest.current?.onRefused?.();
  }, [refused]);

  const over = recording && (!inFront || !shown || seconds >= limit);
  useEffect(() => {
    if (over) stopper.current?.();
  }, [over]);
  useEffect(() => () => stopper.current?.(), []);

  function start() {
    if (!session || stopper.current) return;
    const stopped = new Promise<void>((stop) => (stopper.current = stop));
    setSeconds(0);
    record(session, stopped, setSeconds)
      .finally(() => {
        stopper.current = null;
        setSeconds(undefined);
      })
      .then(
        (clip) => latest.current?.onClip(clip),
        (error) => latest.current?.onFail(error),
      );
  }

  const runs = allowed && !problem && (recording || (shown && inFront));
  const view: CameraViewProps | undefined = runs
    ? { side, microphone: allowed.microphone, onSession: setSession, onProblem: setReported }
    : undefined;
  return {
    view,
    /** Why there is no picture. */
    problem,
    /** It can take photos and record. */
    ready: !!session,
    /** A recording will have sound. */
    microphone: !!session?.microphone,
    recording,
    /** Whole seconds since the recording began; 0 without one. */
    seconds: seconds ?? 0,
    start,
    stop: () => stopper.current?.(),
    /** Gives nothing while the camera isn't ready. */
    takePhoto: async () => session?.takePhoto(),
    /** Not during a recording, which it would end. */
    flip() {
      if (recording) return;
      setSide(side === 'back' ? 'front' : 'back');
      setReported(undefined);
    },
    /** Forgets a problem of the camera, which then tries again. */
    retry: () => setReported(undefined),
  };
}

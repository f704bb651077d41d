import { useEffect, useState } from 'react';
import { logFailure } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { useRecorder } from '#/create/useRecorder';
import type { Mode } from './RecordControls';

/** Seconds, for the chip that names none. */
const LONGEST = 60;
/** Milliseconds that the camera gets to find its exposure. */
const WARM_UP = 3000;

const reasons = {
  camera: ['Camera Permission', 'App needs access to your camera'],
  microphone: ['Microphone Permission', 'App needs access to your microphone'],
} as const;

const explain = (permission: keyof typeof reasons) =>
  new Promise<boolean>((answer) =>
    alert(reasons[permission][0], reasons[permission][1], [
      { text: 'Ask Me Later', onPress: () => answer(false) },
      { text: 'Cancel', style: 'cancel', onPress: () => answer(false) },
      { text: 'OK', onPress: () => answer(true) },
    ]),
  );

/** Records against a countdown. A chip chosen during a recording counts for the next one. */
export function useFrontCamera(shown: boolean, onClip: (uri: string) => void) {
  const [countdown, setCountdown] = useState(0);
  const [warm, setWarm] = useState(false);
  const recorder = useRecorder({
    side: 'front',
    shown,
    limit: countdown || LONGEST,
    explain,
    onClip: ({ uri }) => onClip(uri),
    onFail: (error) => logFailure('A recording failed', error),
    onRefused: () => alert('Permissions required', 'We need camera and mic access to record video.'),
  });
  const runs = !!recorder.view;
  useEffect(() => {
    if (!runs) return;
    const timer = setTimeout(() => setWarm(true), WARM_UP);
    return () => clearTimeout(timer);
  }, [runs]);

  return {
    view: recorder.view,
    loading: shown && !(warm && recorder.ready) && !recorder.problem,
    recording: recorder.recording,
    remaining: recorder.recording ? Math.max(0, countdown - recorder.seconds) : 0,
    start(mode: Mode) {
      setCountdown(Number.parseInt(mode, 10) || 0);
      recorder.start();
    },
    stop: recorder.stop,
  };
}

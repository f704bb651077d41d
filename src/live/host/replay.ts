import type { LiveRecording } from './records';

const EVERY = 3000;
const MOST_ATTEMPTS = 200;
const MOST_FAILURES = 5;

export const isPreparing = (status: string) => status === 'processing' || status === 'recording';

/** Asks until the replay is ready or known to be missing. Gives back the way to stop. */
export function pollRecording(
  ask: () => Promise<LiveRecording | undefined>,
  onRecording: (recording?: LiveRecording) => void,
) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopped = false;

  const attempt = (count: number, failures: number) =>
    ask().then(
      (recording) => {
        if (stopped) return;
        onRecording(recording);
        if (recording && isPreparing(recording.status) && count < MOST_ATTEMPTS)
          timer = setTimeout(attempt, EVERY, count + 1, 0);
      },
      () => {
        if (stopped) return;
        if (failures + 1 < MOST_FAILURES) timer = setTimeout(attempt, EVERY, count + 1, failures + 1);
        else onRecording({ status: 'none', thumbnail: '', durationSeconds: 0 });
      },
    );
  void attempt(1, 0);

  return () => {
    stopped = true;
    clearTimeout(timer);
  };
}

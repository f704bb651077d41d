import { AppState, Vibration } from 'react-native';
import { cancelCallNotification } from '#/core/notifications/display';
import { keepAwake } from '#/platform/awake';
import { type Playback, sound } from '#/platform/sound';

/** Rings and vibrates whenever the app is in front, until the returned function is called. */
export function ring(callId: string) {
  let playing: Playback | undefined;
  // Nobody touches the phone, and when the screen goes off it would be silent.
  const letSleep = keepAwake();

  function stop() {
    if (!playing) return;
    Vibration.cancel();
    playing.close();
    playing = undefined;
  }

  function follow(state: string) {
    if (state !== 'active') return stop();
    if (playing) return;
    // The notification rings by itself.
    void cancelCallNotification(callId);
    Vibration.vibrate([0, 800, 800], true);
    playing = sound.ring();
  }

  follow(AppState.currentState);
  const appState = AppState.addEventListener('change', follow);
  return () => {
    appState.remove();
    stop();
    letSleep();
  };
}

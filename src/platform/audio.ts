import { AudioModule, createAudioPlayer, RecordingPresets, setAudioModeAsync, setIsAudioActiveAsync } from 'expo-audio';
import { AppState, Platform } from 'react-native';
import { keepAwake } from './awake';
import type { LocalFile } from './filePart';
import { inTurn } from './inTurn';
import { useMicrophone } from './microphone';
import { phoneSound } from './phoneSound';
import { hasSession } from './rtcSession';

export interface Track {
  /** An address, or a sound file of the app. */
  source: string | number;
  loop: boolean;
  volume: number;
  startAt: number;
  onReady: () => void;
  onProgress: (seconds: number, length: number) => void;
  /** It has stood still for a moment with the app in front, whoever has paused it. */
  onPause: () => void;
  onEnd: (why: 'finished' | 'failed') => void;
}

// On iOS a mode without recording stops the recorder: these steps must not overtake each other.
const step = inTurn();

async function setMode(allowsRecording: boolean) {
  // A call has set the phone's sound for itself: it would lose the microphone, or turn loud.
  if (useMicrophone.getState().call) return;
  await setAudioModeAsync({ allowsRecording, playsInSilentMode: true, interruptionMode: 'doNotMix' });
}

/** After a recording or the camera an iPhone plays through the earpiece until it is told otherwise. */
export const playAloud = () => step(() => setMode(false)).catch(() => undefined);

let players = 0;

/** An iPhone's other apps play on only then. It silences this one, too, whose videos wait until a recording is over. */
async function giveSoundBack() {
  if (Platform.OS === 'ios' && !players && !hasSession()) await setIsAudioActiveAsync(false);
}

const voice = { ...RecordingPresets.HIGH_QUALITY, numberOfChannels: 1, bitRate: 64_000 };

async function startRecorder() {
  await setMode(true);
  const recorder = new AudioModule.AudioRecorder({ ...voice, ...voice[Platform.OS === 'ios' ? 'ios' : 'android'] });
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    recorder.release();
    throw error;
  }
  return recorder;
}

/** Speaker and microphone themselves. Only `sound.ts` uses them, which sees that one sound runs at a time. */
export const audio = {
  load({ source, loop, volume, startAt, onReady, onProgress, onPause, onEnd }: Track) {
    const mode = playAloud();
    // Else iOS ends the app's whole audio session at a pause, and with it a call that was just answered.
    const player = createAudioPlayer(source, { updateInterval: 250, keepAudioSessionActive: true });
    Object.assign(player, { loop, volume });
    players++;
    let loaded = false;
    let wait: ReturnType<typeof setTimeout>;
    // Leaving the app pauses it, too, until the user is back, and the app hears of that a moment later.
    const paused = () => AppState.currentState === 'background' || onPause();
    const listener = player.addListener('playbackStatusUpdate', (status) => {
      clearTimeout(wait);
      if (status.error) return onEnd('failed');
      if (status.didJustFinish && !loop) return onEnd('finished');
      if (status.playing) onProgress(status.currentTime, status.duration);
      else if (status.timeControlStatus === 'paused') wait = setTimeout(paused, 500);
      if (loaded || !status.isLoaded) return;
      loaded = true;
      Promise.all([mode, startAt && player.seekTo(startAt)]).then(onReady, () => onEnd('failed'));
    });
    return {
      play() {
        // To begin can take as long, and isn't a pause.
        clearTimeout(wait);
        player.play();
      },
      pause: () => player.pause(),
      release() {
        players--;
        clearTimeout(wait);
        listener.remove();
        player.pause();
        player.remove();
        player.release();
      },
    };
  },

  /** Starts to record, and gives back the function that stops. */
  record: (onInterrupted: () => void): Promise<() => Promise<LocalFile>> =>
    step(async () => {
      if (useMicrophone.getState().call) throw new Error('A call has the microphone');
      useMicrophone.setState({ recording: true });
      phoneSound.silenceOthers(true);
      const letSleep = keepAwake();
      function release() {
        letSleep();
        phoneSound.silenceOthers(false);
        // During a phone call it is refused, which mustn't cost what was recorded.
        return setMode(false)
          .then(giveSoundBack)
          .catch(() => undefined)
          .finally(() => useMicrophone.setState({ recording: false }));
      }
      const recorder = await startRecorder().catch(async (error) => {
        await release();
        throw error;
      });
      const { uri } = recorder;
      // For a phone call that is answered over the app an iPhone pauses it, and tells nobody.
      const watch = setInterval(() => recorder.isRecording || onInterrupted(), 500);
      return () => {
        clearInterval(watch);
        return step(async () => {
          try {
            // Android answers with a status, which lacks the address when the recording was too short to be a file.
            const status = (await recorder.stop()) as { url?: string } | undefined;
            if (!uri || (status && !status.url)) throw new Error('Nothing was recorded');
            return { uri, name: 'voice.m4a', type: 'audio/mp4' };
          } finally {
            recorder.release();
            await release();
          }
        });
      };
    }),
};

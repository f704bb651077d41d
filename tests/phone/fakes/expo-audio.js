import { controls, fault, ios, record } from '../android/bridge';
import { onLeave, onReturn } from '../android/life';
import { expoModule, SharedObject } from '../android/modules';

const players = [];
const recorders = [];
let phoneCall = false;

/** An address with "missing" in it fails to load. */
class AudioPlayer extends SharedObject {
  currentTime = 0;
  playing = false;

  constructor({ uri }) {
    super();
    players.push(Object.assign(this, { uri }));
    setTimeout(() => this.tell(uri.includes('missing') ? { error: 'Source error' } : {}), 20);
  }

  tell(status) {
    const { currentTime, playing } = this;
    const state = { isLoaded: true, currentTime, playing, timeControlStatus: playing ? 'playing' : 'paused' };
    this.emit('playbackStatusUpdate', { ...state, duration: 12, error: null, ...status });
  }

  setPlaying(playing) {
    if (this.released) throw new Error('The audio player has been released');
    this.playing = playing;
    setTimeout(() => this.tell());
  }

  play = () => {
    // AudioModule.kt wants to be heard alone, also by the app's own videos.
    if (!ios) controls.soundElsewhere();
    this.setPlaying(true);
  };
  pause = () => this.setPlaying(false);
  seekTo = async (seconds) => void (this.currentTime = seconds);
  remove() {}
}

class AudioRecorder extends SharedObject {
  async prepareToRecordAsync() {
    this.uri = 'file:///assets/ringtone.wav';
  }

  record() {
    recorders.push(this);
  }

  get isRecording() {
    return !phoneCall;
  }

  stop = async () => ({ url: this.uri });
}

async function setAudioModeAsync(mode) {
  if (phoneCall) throw new Error('Session activation failed');
  record('setAudioModeAsync', mode);
}

/** On an iPhone it ends whatever the app plays, and on Android no sound begins any more. */
async function setIsAudioActiveAsync(active) {
  const heard = [...controls.sounds(), ...controls.videos()].some(({ playing, muted }) => playing && !muted);
  if (!ios || heard || controls.rtc()) fault('The app has cut off its own sound');
  record('setIsAudioActiveAsync', active);
}

expoModule('ExpoAudio', { AudioPlayer, AudioRecorder, setAudioModeAsync, setIsAudioActiveAsync });

const open = (all) => all.filter((one) => !one.released);

const rest = () => {
  const playing = open(players).filter((player) => player.playing);
  playing.forEach((player) => player.pause());
  return playing;
};

// AudioModule.kt and AudioModule.swift let it play on when the user is back.
let resting = [];
onLeave(() => (resting = rest()));
onReturn(() => open(resting.splice(0)).forEach((player) => player.play()));

/** AudioModule.swift hears of it by itself. */
if (ios) controls.unplug = rest;

controls.sounds = () =>
  open(players).map(({ uri, playing, loop, volume, currentTime }) => ({ uri, playing, loop, volume, currentTime }));
controls.endSounds = () => open(players).forEach((player) => player.tell({ didJustFinish: true, playing: false }));
controls.recording = () => open(recorders).length > 0;
/** The user takes a phone call without leaving the app. */
controls.phoneCall = () => void (phoneCall = true);

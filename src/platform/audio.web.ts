import type { audio as phone } from './audio';
import { endingOfType } from './fileTypes';

export const audio: typeof phone = {
  load({ source, loop, volume, startAt, onReady, onProgress, onEnd }) {
    const player = document.createElement('audio');
    player.onloadedmetadata = () => {
      if (startAt) player.currentTime = startAt;
      onReady();
    };
    // A browser's own recording doesn't say how long it is.
    player.ontimeupdate = () => onProgress(player.currentTime, Number.isFinite(player.duration) ? player.duration : 0);
    player.onended = () => onEnd('finished');
    player.onerror = () => onEnd('failed');
    // Here a sound file of the app is an address, too.
    Object.assign(player, { loop, volume, src: source });
    return {
      // "AbortError": it was paused before it had begun.
      play: () => void player.play().catch((error: Error) => error.name === 'AbortError' || onEnd('failed')),
      pause: () => player.pause(),
      release() {
        player.pause();
        player.removeAttribute('src');
        player.load();
      },
    };
  },

  async record() {
    const microphone = await navigator.mediaDevices.getUserMedia({ audio: true });
    const type = MediaRecorder.isTypeSupported('audio/mp4') ? 'audio/mp4' : 'audio/webm';
    const recorder = new MediaRecorder(microphone, { mimeType: type });
    // Comes once, at the end, also when the microphone is unplugged.
    const recorded = new Promise<Blob>((resolve) => (recorder.ondataavailable = ({ data }) => resolve(data)));
    recorder.start();
    return async () => {
      recorder.stop();
      for (const track of microphone.getTracks()) track.stop();
      const blob = await recorded;
      if (!blob.size) throw new Error('Nothing was recorded');
      return { uri: URL.createObjectURL(blob), name: `voice.${endingOfType(type)}`, type };
    };
  },
};

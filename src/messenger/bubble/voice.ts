import { create } from 'zustand';
import { logFailure } from '#/core/net/errors';
import { onUserChange } from '#/core/session/storedUser';
import { type Playback, sound } from '#/platform/sound';

/** The message whose voice note plays. It plays on when its bubble scrolls away, and after the chat is left. */
export const usePlayingVoice = create<{ id?: string }>(() => ({}));

let playback: Playback | undefined;

const show = (id?: string) => usePlayingVoice.setState({ id });

export function playVoice(id: string, address: string) {
  playback = sound.play(address, {
    // The control is ready again half a second early, but the last word isn't cut off.
    onProgress: (seconds, length) => length > 0 && length - seconds < 0.5 && show(),
    onEnd(why) {
      if (why === 'failed') logFailure('A voice message', new Error('could not be played'));
      show();
    },
  });
  show(id);
}

export function stopVoice() {
  playback?.close();
  show();
}

onUserChange(stopVoice);

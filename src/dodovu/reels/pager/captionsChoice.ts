import { create } from 'zustand';
import { storage } from '#/core/storage';

const KEY = 'reels:captions';

const useChoice = create<{ on?: boolean }>(() => ({}));

storage.get(KEY).then(
  (stored) => useChoice.setState(({ on }) => ({ on: on ?? stored !== 'off' })),
  () => undefined,
);

/** Whether captions show, on every reel and after a restart. */
export const useCaptionsOn = () => useChoice(({ on }) => on ?? true);

export function showCaptions(on: boolean) {
  useChoice.setState({ on });
  void storage.set(KEY, on ? 'on' : 'off');
}

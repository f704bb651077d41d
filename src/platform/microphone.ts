import { create } from 'zustand';

/** Who has the phone's microphone now. Both may: a call can come in the middle of a recording. */
export const useMicrophone = create(() => ({ call: false, recording: false }));

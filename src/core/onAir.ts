import { create } from 'zustand';

/** Filled during a call, and while the user hosts a live. `askToEnd` answers true once the user has ended it. */
export const useOnAir = create<{ askToEnd?: () => Promise<boolean> }>(() => ({}));

/** Calls and lives share one engine. Before another one takes it, the user is asked. */
export const mayTakeEngine = async () => useOnAir.getState().askToEnd?.() ?? true;

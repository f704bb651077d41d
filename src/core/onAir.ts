import { create } from 'zustand';

/** Filled while the user hosts a live. `askToEnd` answers true once the user has ended it. */
export const useOnAir = create<{ askToEnd?: () => Promise<boolean> }>(() => ({}));

/** Calls and lives share one engine. Before a call or another live takes it, a host is asked. */
export const mayTakeEngine = async () => useOnAir.getState().askToEnd?.() ?? true;

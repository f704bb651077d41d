import { create } from 'zustand';

/** Filled during a call, and while the user hosts a live. `askToEnd` answers true once the user has ended it. */
export const useOnAir = create<{ askToEnd?: () => Promise<boolean> }>(() => ({}));

/** Calls and lives share one engine. Before another one takes it, the user is asked. */
export async function mayTakeEngine() {
  // A call ends a moment after its screen has gone.
  if (useOnAir.getState().askToEnd) await new Promise((passed) => setTimeout(passed));
  return useOnAir.getState().askToEnd?.() ?? true;
}

import type { runInBackground as phone } from './backgroundRunner';

/** A closed page runs nothing. */
export const runInBackground: typeof phone = () => undefined;

import type { serveCall as phone } from './callService';

/** A browser's page goes on behind others. */
export const serveCall: typeof phone = () => () => undefined;

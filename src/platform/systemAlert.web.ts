import type { systemAlert as phone } from './systemAlert';

export const systemAlert: typeof phone = undefined;

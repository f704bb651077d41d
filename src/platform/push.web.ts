import type { push as phone } from './push';

/** No browser gets pushes the phone's way; the local server hands them in. */
export const push: typeof phone = {
  token: async () => '',
};

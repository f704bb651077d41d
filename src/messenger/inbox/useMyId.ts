import { useUser } from '#/core/session/UserProvider';

/** Empty while nobody is signed in. */
export const useMyId = () => useUser().user?._id ?? '';

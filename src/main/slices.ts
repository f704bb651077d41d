import { authSlice } from '#/auth/session';
import { slices } from '#/core/store';

// What rooms keep in the app's store.
slices.inject(authSlice);

import { createAsyncThunk, createSlice } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { CHECK_CONNECTION, logFailure, messageOf, serverMessage } from '#/core/net/errors';
import { isDropped, isGood } from '#/core/net/http';
import { maybeNumber, maybeText } from '#/core/net/schemas';
import { unregisterPushToken } from '#/core/push/unregisterPushToken';
import { SessionUser, storedUser } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { checkEmail, editProfile, type LoginArgs, type ProfileUpdate, requestLogin } from './entry/sessionApi';
import { SessionReply, storeSession } from './storeSession';

const LoginReply = v.looseObject({
  message: maybeText,
  twoFactorRequired: v.optional(v.unknown()),
  challengeToken: maybeText,
  token: v.optional(v.unknown()),
  attemptsLeft: maybeNumber,
});
export type LoginReply = v.InferOutput<typeof LoginReply>;

export interface LoginFailure {
  message: string;
  attemptsLeft?: number;
}

/** Of two log-ins that are under way the one that was begun last counts, however slow the other is. */
let newestLogin = '';

/** Signs in, whatever the way. Fulfils without a session when the server asks for a second factor. */
export const loginUser = createAsyncThunk<LoginReply, LoginArgs, { rejectValue: LoginFailure }>(
  'auth/loginUser',
  async (args, { rejectWithValue, requestId }) => {
    newestLogin = requestId;
    try {
      const { status, data } = await requestLogin(args);
      const reply = v.parse(v.fallback(LoginReply, {}), data);
      if (!isGood(status)) {
        if (args.linkCode) return rejectWithValue({ message: messageOf(data) || 'Could not link this device' });
        return rejectWithValue({ message: messageOf(data) || 'Login failed', attemptsLeft: reply.attemptsLeft });
      }
      if (reply.twoFactorRequired && reply.challengeToken) return reply;
      const session = v.safeParse(SessionReply, reply);
      const byPassword = !args.linkCode && (!args.idToken || args.challengeToken);
      if (!session.success || (byPassword && reply.message !== 'Login successful')) {
        return rejectWithValue({ message: messageOf(data) || 'Login failed' });
      }
      if (newestLogin !== requestId) return rejectWithValue({ message: '' });
      await storeSession(session.output, args.email);
      return reply;
    } catch (error) {
      return rejectWithValue({ message: serverMessage(error, '', CHECK_CONNECTION) });
    }
  },
);

type Refused = { rejectValue: { message: string } };

/** Asks whether an e-mail address is free, and remembers it for the rest of the sign-up. */
export const chekEmailaddress = createAsyncThunk<{ message?: string }, { email: string }, Refused>(
  'auth/checkemail',
  async ({ email }, { rejectWithValue }) => {
    try {
      const { status, data } = await checkEmail(email);
      if (!isGood(status)) return rejectWithValue({ message: messageOf(data) || 'Check failed' });
      await storage.set('tempemail', email);
      await storage.set('regtype', 'email');
      return data as { message?: string };
    } catch (error) {
      return rejectWithValue({ message: serverMessage(error, '', CHECK_CONNECTION) });
    }
  },
);

const ProfileReply = v.looseObject({ message: v.literal('User updated successfully'), user: SessionUser });

/** Saves the profile. Whoever calls it tells the others with "session-changed". */
export const profileUserupdate = createAsyncThunk<unknown, ProfileUpdate, { rejectValue: string }>(
  'auth/profileUpdate',
  async (profile, { rejectWithValue }) => {
    try {
      const { data } = await editProfile(profile);
      const reply = v.safeParse(ProfileReply, data);
      if (!reply.success) {
        const message = messageOf(data);
        return rejectWithValue(
          message && message !== 'User updated successfully' ? message : 'Failed to update profile',
        );
      }
      const user = JSON.stringify(reply.output.user);
      await storage.setMany({ username: profile.email || profile.mobileno, userdata: user, userinfo: user });
      return data;
    } catch (error) {
      // Whose session is over is told nothing.
      if (isDropped(error)) throw error;
      logFailure('Profile update error:', error);
      return rejectWithValue(serverMessage(error, '', CHECK_CONNECTION) || 'Network error');
    }
  },
);

export const getUserData = createAsyncThunk('auth/getLocalstoragedata', async () => {
  const user = await storedUser();
  if (!user) throw new Error('No user data found');
  return user;
});

interface AuthState {
  user: SessionUser | null;
  token: string | null;
  loading: boolean;
  message: string | null;
  error: string | null;
  userdata: SessionUser | null;
}

const initialState: AuthState = { user: null, token: null, loading: false, message: null, error: null, userdata: null };

const begin = (state: AuthState) => {
  state.loading = true;
  state.error = null;
};
const fail = (state: AuthState, error: string) => {
  state.loading = false;
  state.error = error;
};

export const authSlice = createSlice({
  name: 'auth',
  initialState,
  reducers: {
    clearAuthError: (state) => {
      state.error = null;
    },
    signedOut: (state) => {
      state.user = null;
      state.token = null;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(loginUser.pending, begin)
      .addCase(chekEmailaddress.pending, begin)
      .addCase(getUserData.pending, begin)
      .addCase(loginUser.fulfilled, (state, { payload }) => {
        state.loading = false;
        state.error = null;
        const session = v.safeParse(SessionReply, payload);
        if (!session.success || (payload.twoFactorRequired && payload.challengeToken)) return;
        state.user = session.output.usersdata;
        state.token = session.output.token;
        state.message = payload.message ?? null;
      })
      .addCase(loginUser.rejected, (state, { payload }) => fail(state, payload?.message || 'Login error'))
      .addCase(chekEmailaddress.fulfilled, (state, { payload }) => {
        state.loading = false;
        state.message = payload.message ?? null;
      })
      .addCase(chekEmailaddress.rejected, (state, { payload }) => fail(state, payload?.message || 'Email check failed'))
      .addCase(getUserData.fulfilled, (state, { payload }) => {
        state.loading = false;
        state.userdata = payload;
      })
      .addCase(getUserData.rejected, (state, { error }) => fail(state, error.message ?? '')),
});

export const { clearAuthError } = authSlice.actions;

/** Drops the user from memory and storage; signing out goes through `endSession`. */
export const logoutUser = () => async (dispatch: (action: ReturnType<typeof authSlice.actions.signedOut>) => void) => {
  void unregisterPushToken();
  dispatch(authSlice.actions.signedOut());
  await storage.remove('username', 'userdata', 'userinfo', 'token', 'refreshToken');
};

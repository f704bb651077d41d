import { createAsyncThunk, createSlice } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { direct } from '#/core/net/direct';
import { logFailure } from '#/core/net/errors';
import { isGood } from '#/core/net/http';
import { unregisterPushToken } from '#/core/push/unregisterPushToken';
import { SessionUser, storedUser } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { failureText } from './kit/ask';
import { SessionReply, storeSession } from './storeSession';

/** Each way in sets only its own fields. */
export interface LoginArgs {
  /** An e-mail address in lower case, or a mobile number with "+971". */
  email?: string;
  password?: string;
  challengeToken?: string;
  code?: string;
  /** From Google. */
  idToken?: string;
  /** Shown on another phone of the same account. */
  linkCode?: string;
}

const LoginReply = v.looseObject({
  message: v.fallback(v.optional(v.string()), ''),
  twoFactorRequired: v.optional(v.unknown()),
  challengeToken: v.fallback(v.optional(v.string()), ''),
  token: v.optional(v.unknown()),
});
export type LoginReply = v.InferOutput<typeof LoginReply>;

export interface LoginFailure {
  message: string;
  attemptsLeft?: number;
}

const said = (data: unknown) => {
  const message = (data as { message?: unknown } | null)?.message;
  return typeof message === 'string' ? message : '';
};

async function ask(args: LoginArgs): Promise<{ data: unknown } | { failure: LoginFailure }> {
  const { email, password, challengeToken, code, idToken, linkCode } = args;
  // A refused sign-in must come back here as what it is, not as the end of a session.
  if (!linkCode && idToken && !challengeToken)
    return apiClient.post('/apis/auth/google-login', { idToken }, { skipAuthRefresh: true });
  const [path, body] = linkCode
    ? ['/apis/auth/link-device', { code: linkCode }]
    : challengeToken
      ? ['/apis/auth/2fa/verify', { challengeToken, code }]
      : ['/apis/auth/login', { email, password }];
  const { status, data } = await direct(path, { body, device: true });
  if (isGood(status)) return { data };
  const attemptsLeft = (data as { attemptsLeft?: unknown } | null)?.attemptsLeft;
  return {
    failure: linkCode
      ? { message: said(data) || 'Could not link this device' }
      : { message: said(data) || 'Login failed', ...(typeof attemptsLeft === 'number' && { attemptsLeft }) },
  };
}

/** Signs in, whatever the way. Fulfils without a session when the server asks for a second factor. */
export const loginUser = createAsyncThunk<LoginReply, LoginArgs, { rejectValue: LoginFailure }>(
  'auth/loginUser',
  async (args, { rejectWithValue }) => {
    try {
      const answer = await ask(args);
      if ('failure' in answer) return rejectWithValue(answer.failure);
      const reply = v.parse(v.fallback(LoginReply, {}), answer.data);
      if (reply.twoFactorRequired && reply.challengeToken) return reply;
      const session = v.safeParse(SessionReply, reply);
      const byPassword = !args.linkCode && (!args.idToken || args.challengeToken);
      if (!session.success || (byPassword && reply.message !== 'Login successful')) {
        return rejectWithValue({ message: reply.message || 'Login failed' });
      }
      await storeSession(session.output, args.email);
      return reply;
    } catch (error) {
      return rejectWithValue({ message: failureText(error, '') });
    }
  },
);

type Refused = { rejectValue: { message: string } };

/** Asks whether an e-mail address is free, and remembers it for the rest of the sign-up. */
export const chekEmailaddress = createAsyncThunk<{ message?: string }, { email: string }, Refused>(
  'auth/checkemail',
  async ({ email }, { rejectWithValue }) => {
    try {
      const { status, data } = await direct('/apis/auth/checkEmail', { body: { email } });
      if (!isGood(status)) return rejectWithValue({ message: said(data) || 'Check failed' });
      await storage.set('tempemail', email);
      await storage.set('regtype', 'email');
      return data as { message?: string };
    } catch (error) {
      return rejectWithValue({ message: failureText(error, '') });
    }
  },
);

interface ProfileUpdate {
  id: string;
  email: string;
  name: string;
  bio: string;
  mobileno: string;
}

const ProfileReply = v.looseObject({ message: v.literal('User updated successfully'), user: SessionUser });

/** Saves the profile. Whoever calls it tells the others with "session-changed". */
export const profileUserupdate = createAsyncThunk<unknown, ProfileUpdate, { rejectValue: string }>(
  'auth/profileUpdate',
  async ({ id, email, name, bio, mobileno }, { rejectWithValue }) => {
    try {
      const { data } = await apiClient.post('/apis/auth/editProfile', { id, email, name, bio, mobileno });
      const reply = v.safeParse(ProfileReply, data);
      if (!reply.success) {
        const message = said(data);
        return rejectWithValue(
          message && message !== 'User updated successfully' ? message : 'Failed to update profile',
        );
      }
      const user = JSON.stringify(reply.output.user);
      await storage.setMany({ username: email || mobileno, userdata: user, userinfo: user });
      return data;
    } catch (error) {
      logFailure('Profile update error:', error);
      return rejectWithValue(failureText(error, '') || 'Network error');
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

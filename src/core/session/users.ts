import { createAsyncThunk, createSlice } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { HttpError } from '#/core/net/http';
import { type FollowState, interactionGeneration, publishInteraction } from './interactions';

export interface FollowReply {
  status?: unknown;
  message?: unknown;
}

export interface Follow {
  /** The viewer. */
  userId: string;
  /** The person. */
  followId: string;
  /** Sends the viewer's id along. */
  namesViewer?: boolean;
  /** Reads the reply to a follow. Without it everything but "requested" is "following". */
  stateOf?: (reply: FollowReply) => FollowState;
}

const usualState = ({ status }: FollowReply) => (status === 'requested' ? 'requested' : 'following');

interface UsersState {
  users: unknown[];
  singleUser: { user?: Record<string, unknown> };
  followedUsers: string[];
  followOverrides: Record<string, boolean>;
  loading: boolean;
  error: unknown;
}

const initialState: UsersState = {
  users: [],
  singleUser: { user: { address: [] } },
  followedUsers: [],
  followOverrides: {},
  loading: false,
  error: null,
};

const errorBody = (error: unknown, fallback: string) => (error instanceof HttpError && error.data) || fallback;

const SingleUser = v.looseObject({ user: v.optional(v.record(v.string(), v.unknown())) });

export const fetchSingleUser = async (id: string) =>
  v.parse(SingleUser, (await apiClient.get('/apis/auth/getProfile', { params: { id } })).data);
export const followUser = async (targetId: string, userId?: string) =>
  ((await apiClient.post('/apis/profile/follow', { userId, targetId })).data ?? {}) as FollowReply;
export const unfollowUser = async (targetId: string, userId?: string) =>
  (await apiClient.post('/apis/profile/unfollow', { userId, targetId })).data;

export const getSingleUser = createAsyncThunk('users/getSingleUser', (id: string, { rejectWithValue }) =>
  fetchSingleUser(id).catch((error) => rejectWithValue(errorBody(error, 'Failed to load user profile'))),
);

export const followUserAsync = createAsyncThunk(
  'users/followUser',
  async ({ userId, followId, namesViewer, stateOf = usualState }: Follow, { rejectWithValue }) => {
    const generation = interactionGeneration();
    try {
      const answer = await followUser(followId, namesViewer ? userId : undefined);
      publishInteraction(userId, 'follow', followId, stateOf(answer), generation);
      return answer;
    } catch (error) {
      return rejectWithValue(errorBody(error, 'Failed to follow user'));
    }
  },
);

export const unfollowUserAsync = createAsyncThunk(
  'users/unfollowUser',
  async ({ userId, followId, namesViewer }: Follow, { rejectWithValue }) => {
    const generation = interactionGeneration();
    try {
      const answer = await unfollowUser(followId, namesViewer ? userId : undefined);
      publishInteraction(userId, 'follow', followId, 'none', generation);
      return answer;
    } catch (error) {
      return rejectWithValue(errorBody(error, 'Failed to unfollow user'));
    }
  },
);

export const usersSlice = createSlice({
  name: 'users',
  initialState,
  reducers: {
    forget: () => initialState,
  },
  extraReducers: (builder) =>
    builder
      .addCase(getSingleUser.pending, (state) => {
        state.loading = true;
        state.error = null;
      })
      .addCase(getSingleUser.fulfilled, (state, { payload }) => {
        state.loading = false;
        state.singleUser = payload;
      })
      .addCase(getSingleUser.rejected, (state, { payload }) => {
        state.loading = false;
        state.error = payload;
      })
      .addCase(followUserAsync.fulfilled, (state, { payload, meta }) => {
        const id = String(meta.arg.followId ?? '');
        if (!id) return;
        const follows = (meta.arg.stateOf ?? usualState)(payload) === 'following';
        if (follows && !state.followedUsers.includes(id)) state.followedUsers.push(id);
        state.followOverrides[id] = follows;
      })
      .addCase(followUserAsync.rejected, (state, { payload }) => {
        state.error = payload;
      })
      .addCase(unfollowUserAsync.fulfilled, (state, { meta }) => {
        const id = String(meta.arg.followId ?? '');
        state.followedUsers = state.followedUsers.filter((one) => one !== id);
        if (id) state.followOverrides[id] = false;
      }),
});

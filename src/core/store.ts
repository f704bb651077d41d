import { combineSlices, configureStore, createSlice } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { onUserChange } from './session/storedUser';
import { usersSlice } from './session/users';

// Named places of the store that nothing writes to.
const list = { page: 1, totalPages: 1, status: 'idle', error: null, isRefreshing: false };
const idle = <Name extends string, State>(reducerPath: Name, name: string, initialState: State) =>
  createSlice({ name, reducerPath, initialState, reducers: {} });

/** Rooms add their slices in `main`, with `inject`. */
export const slices = combineSlices(
  usersSlice,
  idle('connectivity', 'connectivity', { isConnected: true, loading: false, error: null }),
  idle('reels', 'reels', { reels: [], ...list }),
  idle('followings', 'followering', { followers: [], ...list }),
  idle('user', 'userdetails', {
    _id: '',
    name: '',
    email: '',
    image: '',
    token: '',
    onlineUser: [],
    socketConnection: null,
  }),
);

export const appStore = configureStore({ reducer: slices });

onUserChange(() => appStore.dispatch(usersSlice.actions.forget()));

export const useAppDispatch = useDispatch.withTypes<typeof appStore.dispatch>();
export const useAppSelector = useSelector.withTypes<ReturnType<typeof appStore.getState>>();

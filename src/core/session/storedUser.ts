import * as v from 'valibot';
import { create } from 'zustand';
import { listen } from '#/core/events';
import { logFailure } from '#/core/net/errors';
import { storage } from '#/core/storage';
import { SESSION_CHANGED } from './interactions';

// One field of an unexpected kind is no reason to count the user as signed out.
const text = v.fallback(v.nullish(v.string()), undefined);

/** The signed-in user as the server sent it. It is stored whole, so fields that aren't listed stay. */
export const SessionUser = v.looseObject({
  _id: v.pipe(v.string(), v.minLength(1)),
  name: text,
  email: text,
  mobileno: text,
  image: text,
  bio: text,
  regtype: text,
  regby: text,
  googleId: text,
  cca2: text,
  address: v.fallback(v.nullish(v.array(v.unknown())), undefined),
});
export type SessionUser = v.InferOutput<typeof SessionUser>;

/** The user stored on this phone, or none. For handlers and plain functions; screens use `useUser`. */
export async function storedUser(): Promise<SessionUser | undefined> {
  const user = v.safeParse(SessionUser, await storage.getJson('userdata').catch(() => null));
  return user.success ? user.output : undefined;
}

export async function currentUserId() {
  return (await storedUser())?._id ?? '';
}

interface Known {
  user: SessionUser | undefined;
  /** Until the stored user was read for the first time. */
  loading: boolean;
}

/** The user as last read. It outlives the tree: one that is drawn anew knows at once whose it is. */
export const useKnownUser = create<Known>(() => ({ user: undefined, loading: true }));

const forgetters: (() => void)[] = [];

/** Whoever keeps something personal in memory registers here how to forget it: it runs when another user signs in, or nobody is left. */
export function onUserChange(forget: () => void) {
  forgetters.push(forget);
}

export function takeUser(user: SessionUser | undefined) {
  const known = useKnownUser.getState();
  // Before the new user is known: what their screens ask for then must stay.
  if (!known.loading && user?._id !== known.user?._id) for (const forget of forgetters) forget();
  useKnownUser.setState({ user, loading: false });
}

/** Reads the stored user anew. */
export async function refreshUser() {
  try {
    const text = await storage.get('userdata');
    takeUser(text === null ? undefined : v.parse(SessionUser, JSON.parse(text)));
  } catch (error) {
    logFailure('Failed to load user', error);
    useKnownUser.setState({ loading: false });
  }
}

void refreshUser();
listen(SESSION_CHANGED, () => void refreshUser());

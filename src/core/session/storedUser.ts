import * as v from 'valibot';
import { create } from 'zustand';
import { listen } from '#/core/events';
import { logFailure } from '#/core/net/errors';
import { id, maybe, maybeText } from '#/core/net/schemas';
import { storage } from '#/core/storage';
import { forgetInteractions, SESSION_CHANGED } from './interactions';

/** The signed-in user as the server sent it. It is stored whole, so fields that aren't listed stay. */
export const SessionUser = v.looseObject({
  _id: id,
  name: maybeText,
  email: maybeText,
  mobileno: maybeText,
  image: maybeText,
  bio: maybeText,
  regtype: maybeText,
  regby: maybeText,
  googleId: maybeText,
  cca2: maybeText,
  address: maybe(v.array(v.unknown())),
});
export type SessionUser = v.InferOutput<typeof SessionUser>;

/** Without one an account has only been begun. */
export const hasName = ({ name }: SessionUser) => !!name?.trim() && name.trim() !== 'null';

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

const forgetters = [forgetInteractions];

/** Whoever keeps something personal in memory registers here how to forget it: it runs when another user signs in, or nobody is left. */
export function onUserChange(forget: () => void) {
  forgetters.push(forget);
}

export function takeUser(user: SessionUser | undefined) {
  const known = useKnownUser.getState();
  // Before the new user is known: what their screens load then must stay.
  if (!known.loading && user?._id !== known.user?._id) for (const forget of forgetters) forget();
  useKnownUser.setState({ user, loading: false });
}

/** Reads the stored user anew. */
export async function refreshUser() {
  try {
    const text = await storage.get('userdata');
    // An iPhone keeps the tokens of a deleted app: installed again, it would act for whoever had it.
    if (text === null && useKnownUser.getState().loading) await storage.remove('token', 'refreshToken');
    takeUser(text === null ? undefined : v.parse(SessionUser, JSON.parse(text)));
  } catch (error) {
    logFailure('Failed to load user', error);
    useKnownUser.setState({ loading: false });
  }
}

void refreshUser();
listen(SESSION_CHANGED, () => void refreshUser());

import * as v from 'valibot';
import { listen } from '#/core/events';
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

let lastId: string | undefined;
const forgetters: (() => void)[] = [];

/** Whoever keeps something personal in memory registers here how to forget it: it runs when another user signs in, or nobody is left. */
export function onUserChange(forget: () => void) {
  forgetters.push(forget);
}

async function compareUser() {
  const id = await currentUserId();
  if (id === lastId) return;
  const first = lastId === undefined;
  lastId = id;
  if (!first) for (const forget of forgetters) forget();
}

void compareUser();
listen(SESSION_CHANGED, () => void compareUser());

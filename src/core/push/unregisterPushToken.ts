import * as v from 'valibot';
import { direct } from '#/core/net/direct';
import { isGood } from '#/core/net/http';
import { maybeText } from '#/core/net/schemas';
import { storage } from '#/core/storage';
import { push } from '#/platform/push';

/** There while the server may still reach a former user under this phone's token. */
const LEFT = 'fcmtoken:left';

const Owner = v.looseObject({ _id: maybeText, id: maybeText, userId: maybeText });

/** The id of the stored user, whatever the record calls it. */
export async function pushOwner() {
  const owner = v.safeParse(Owner, await storage.getJson('userdata'));
  return owner.success ? owner.output._id || owner.output.id || owner.output.userId || '' : '';
}

/** Tells the server that this device no longer belongs to the stored user. True when that was sent. */
export async function unregisterPushToken(signal?: AbortSignal) {
  try {
    const [userId, fcmtoken] = await Promise.all([pushOwner(), storage.get('fcmtoken')]);
    await storage.remove('fcmtoken:registered');
    if (!userId || !fcmtoken) return false;
    await storage.set(LEFT, fcmtoken);
    const body = { userId, fcmtoken };
    const { status } = await direct('/apis/notification/unregister-token', { body, bearer: true, signal });
    if (isGood(status)) await storage.remove(LEFT);
    return true;
  } catch {
    return false;
  }
}

let dropping: Promise<void> | undefined;

async function drop() {
  if (!(await storage.get(LEFT))) return;
  await push.dropToken();
  await storage.remove(LEFT, 'fcmtoken');
}

/**
 * Where the server didn't hear that a user has left, the push service ends the token that they would be reached under:
 * that takes a network, but no session. Fails until it is done.
 */
export function dropLeftToken() {
  dropping ??= drop().finally(() => {
    dropping = undefined;
  });
  return dropping;
}

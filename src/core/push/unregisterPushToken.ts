import * as v from 'valibot';
import { direct } from '#/core/net/direct';
import { maybeText } from '#/core/net/schemas';
import { storage } from '#/core/storage';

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
    await direct('/apis/notification/unregister-token', { body: { userId, fcmtoken }, bearer: true, signal });
    return true;
  } catch {
    return false;
  }
}

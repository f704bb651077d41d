import * as v from 'valibot';
import { id } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { fetchRecording } from './hostApi';
import { LiveSummary } from './records';
import { isPreparing } from './replay';

/** Its replay is neither saved nor deleted. */
const EndedLive = v.object({ streamId: id, summary: LiveSummary });
type EndedLive = v.InferOutput<typeof EndedLive>;

const keyOf = async () => `undecidedLive:${await currentUserId()}`;

/** For a host who leaves before the replay is ready. */
export const keepUndecided = async (live: EndedLive) => storage.set(await keyOf(), JSON.stringify(live));

/** Gives that live, once, when its replay is ready and it is `wanted` then. */
export async function takeUndecided(wanted: () => boolean) {
  const key = await keyOf();
  const live = v.safeParse(EndedLive, await storage.getJson(key));
  if (!live.success) return undefined;
  const { status = 'processing' } = (await fetchRecording(live.output.streamId)) ?? {};
  if (isPreparing(status) || !wanted()) return undefined;
  void storage.set(key, '');
  return status === 'ready' ? live.output : undefined;
}

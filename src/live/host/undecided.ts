import * as v from 'valibot';
import { id } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { fetchRecordingLeft } from './hostApi';
import { LiveSummary } from './records';
import { isPreparing } from './replay';

/** Its replay is neither saved nor deleted. */
const EndedLive = v.object({ streamId: id, summary: LiveSummary });
type EndedLive = v.InferOutput<typeof EndedLive>;

const keyOf = async () => `undecidedLive:${await currentUserId()}`;

async function stored() {
  const live = v.safeParse(EndedLive, await storage.getJson(await keyOf()));
  return live.success ? live.output : undefined;
}

export const keepUndecided = async (live: EndedLive) => storage.set(await keyOf(), JSON.stringify(live));

/** Its replay was saved or deleted, or is gone. */
export async function forgetUndecided(streamId: string) {
  if ((await stored())?.streamId === streamId) await storage.set(await keyOf(), '');
}

/** Gives that live when its replay is ready and it is `wanted` then: each time, until the host has decided. */
export async function takeUndecided(wanted: () => boolean) {
  const live = await stored();
  if (!live) return undefined;
  const { status = 'processing' } = (await fetchRecordingLeft(live.streamId)) ?? {};
  if (status === 'ready') return wanted() ? live : undefined;
  if (!isPreparing(status)) await forgetUndecided(live.streamId);
  return undefined;
}

import * as v from 'valibot';
import { HttpError } from '#/core/net/http';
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

async function stored() {
  const live = v.safeParse(EndedLive, await storage.getJson(await keyOf()));
  return live.success ? live.output : undefined;
}

/** For a host who leaves before the replay is ready. */
export const keepUndecided = async (live: EndedLive) => storage.set(await keyOf(), JSON.stringify(live));

/** Its replay was saved or deleted, or is gone. */
export async function forgetUndecided(streamId: string) {
  if ((await stored())?.streamId === streamId) await storage.set(await keyOf(), '');
}

async function statusOf(streamId: string) {
  try {
    const recording = await fetchRecording(streamId);
    return recording ? recording.status : 'processing';
  } catch (error) {
    if (error instanceof HttpError && error.status === 404) return 'none';
    throw error;
  }
}

/** Gives that live when its replay is ready and it is `wanted` then: each time, until the host has decided. */
export async function takeUndecided(wanted: () => boolean) {
  const live = await stored();
  if (!live) return undefined;
  const status = await statusOf(live.streamId);
  if (status === 'ready') return wanted() ? live : undefined;
  if (!isPreparing(status)) await forgetUndecided(live.streamId);
  return undefined;
}

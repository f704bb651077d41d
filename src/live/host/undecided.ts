import * as v from 'valibot';
import { id, rowsOf } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import { storage } from '#/core/storage';
import { fetchRecordingLeft } from './hostApi';
import { LiveSummary } from './records';
import { isPreparing } from './replay';

/** Its replay is neither saved nor deleted. */
const EndedLive = v.object({ streamId: id, summary: LiveSummary });
type EndedLive = v.InferOutput<typeof EndedLive>;

const keyOf = async () => `undecidedLive:${await currentUserId()}`;

/** The newest first. An earlier version kept one only, outside a list. */
async function stored(except?: string) {
  const lives = [(await storage.getJson(await keyOf())) ?? []].flat();
  return v.parse(rowsOf(EndedLive), lives).filter(({ streamId }) => streamId !== except);
}

const store = async (lives: EndedLive[]) => storage.set(await keyOf(), JSON.stringify(lives));

export const keepUndecided = async (live: EndedLive) => store([live, ...(await stored(live.streamId))]);

/** Its replay was saved or deleted, or is gone. */
export const forgetUndecided = async (streamId: string) => store(await stored(streamId));

/** Gives the newest whose replay is ready, if one is `wanted` then: each time, until the host has decided. */
export async function takeUndecided(wanted: () => boolean) {
  for (const live of await stored()) {
    const { status = 'processing' } = (await fetchRecordingLeft(live.streamId)) ?? {};
    if (status === 'ready') return wanted() ? live : undefined;
    if (!isPreparing(status)) await forgetUndecided(live.streamId);
  }
}

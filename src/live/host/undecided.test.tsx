/*
 * Runs four answers to the same request against one kept live, with the stored list carried over
 * from each turn to the next.
 */
import { expect, test } from 'vitest';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { forgetUndecided, keepUndecided, takeUndecided } from './undecided';

const { world } = server;
const live = (streamId: string) => ({ streamId, summary: { durationSeconds: 60, peakViewers: 3, giftCoins: 0 } });
const recording = (status: string) => ({ status: 200, body: { recording: { status } } });

test('a replay left for later is still offered after another live has been decided on, until its server knows it no more', async () => {
  await signIn();
  await keepUndecided(live('first'));
  await keepUndecided(live('second'));
  await forgetUndecided('second');
  const path = '/apis/live/streams/first/recording';
  // The order matters. The HTML 404 must leave the entry stored, or the next row would offer
  // nothing. Being offered doesn't remove it either. The JSON 404 does, so the last "ready" finds
  // nothing to offer.
  const answers = [
    [{ status: 404, page: '<html>Back soon</html>' }, undefined],
    [recording('ready'), live('first')],
    [{ status: 404, body: { message: 'No such live' } }, undefined],
    [recording('ready'), undefined],
  ] as const;
  for (const [answer, offered] of answers) {
    world.answerNext(path, answer);
    expect(await takeUndecided(() => true).catch(() => undefined)).toEqual(offered);
  }
});

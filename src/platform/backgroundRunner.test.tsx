import { expect, onTestFinished, test, vi } from 'vitest';
import { server } from '#tests/server';
import { deviceOf } from '../../localserver/core/testClient';
import { runInBackground } from './backgroundRunner';
import { device } from './device';

test('the task runs when the local server says so and every minute, also after it has failed', async () => {
  vi.useFakeTimers({ toFake: ['setInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  let runs = 0;
  runInBackground(async () => {
    if (++runs === 1) throw new Error('No network');
  });
  const control = deviceOf(server, await device.id());
  await expect.poll(async () => (await control.post('/test/background')).status).toBe(200);
  expect(runs).toBe(1);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(runs).toBe(2);
});

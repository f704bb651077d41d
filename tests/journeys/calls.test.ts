import { expect, onTestFinished, test } from 'vitest';
import { calls, endCall, ring } from '../../localserver/messenger/calls';
import { CALL_FLAGS, launchBrowser } from '../../tools/browser';
import { watchCallMedia } from './callMedia';
import { logIn, newDevice, server, tap, tapNew } from './walk';

const patiently = { timeout: 30_000 };

test(
  'two people see and hear each other, through a sunset and another ring, until one is gone',
  { timeout: 180_000 },
  async () => {
    const { world } = server;
    const [layla, omar, , aarav] = world.people;
    const from = await launchBrowser(CALL_FLAGS);
    onTestFinished(() => from.close());
    const [caller, callee] = await Promise.all([newDevice({ from }), newDevice({ from })]);
    const [atCaller, atCallee] = await Promise.all([watchCallMedia(caller), watchCallMedia(callee)]);
    await Promise.all([logIn(caller, layla.email), logIn(callee, aarav.email)]);
    await expect.poll(() => world.online(), patiently).toContain(aarav._id);

    await tap(caller, /^Messages/);
    await caller.getByText(aarav.name).click();
    await tap(caller, 'Video call');
    await caller.getByText('Ringing...').waitFor();
    await tapNew(callee, 'Answer call');
    const both = { sees: 1, hears: 1, devices: ['audio', 'video'] };
    await expect.poll(() => Promise.all([atCaller(), atCallee()]), patiently).toEqual([both, both]);

    await tap(caller, 'Toggle microphone');
    await expect.poll(atCallee, patiently).toEqual({ ...both, hears: 0 });
    await tap(caller, 'Toggle microphone');

    await callee.emulateMedia({ colorScheme: 'dark' });
    const third = ring(world, omar, aarav, 'audio');
    await expect.poll(atCallee, patiently).toEqual(both);
    endCall(world, third, 'missed');
    await expect.poll(() => Promise.all([atCaller(), atCallee()]), patiently).toEqual([both, both]);
    await callee.getByRole('heading', { name: layla.name }).waitFor();

    await caller.close();
    await callee.getByRole('timer').waitFor({ state: 'detached' });
    await expect.poll(() => new URL(callee.url()).pathname, patiently).toBe('/HomeDodovu');
    expect((await atCallee()).devices).toEqual([]);
    expect(calls(world).map(({ status }) => status)).toEqual(['ended', 'missed']);
  },
);

test(
  'a call that ended while the phone had no network rings no more when it is back',
  { timeout: 180_000 },
  async () => {
    const { world } = server;
    const [layla, omar] = world.people;
    const page = await newDevice();
    await logIn(page, layla.email);
    await expect.poll(() => world.online(), patiently).toContain(layla._id);
    const call = ring(world, omar, layla, 'audio');
    await page.getByText('Incoming call').waitFor();
    await page.context().setOffline(true);
    // A browser keeps the connection that it has.
    for (const connection of world.connections) connection.close();
    await expect.poll(() => world.online(), patiently).not.toContain(layla._id);
    endCall(world, call, 'ended', omar);
    await page.context().setOffline(false);
    await page.getByText('Incoming call').waitFor({ state: 'detached' });
  },
);

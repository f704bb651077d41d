import { expect, onTestFinished, test } from 'vitest';
import { waits } from '../../localserver/live/room';
import { wallOf } from '../../localserver/profile/wall';
import { DOUBLE_TAP } from '../../src/ui/doubleTap';
import { CALL_FLAGS, launchBrowser } from '../../tools/browser';
import { watchCallMedia } from './callMedia';
import { button, logIn, newDevice, server, shown, tap, tapNew } from './walk';

const patiently = { timeout: 60_000 };

test('a host is seen and heard, gets a gift, shares the stage and keeps the replay', { timeout: 300_000 }, async () => {
  const { world } = server;
  const [layla, , , aarav] = world.people;
  aarav.coins = 0;
  waits(world).forReplay = 0;
  const from = await launchBrowser(CALL_FLAGS);
  onTestFinished(() => from.close());
  const [host, viewer] = await Promise.all([newDevice({ from }), newDevice({ from })]);
  for (const page of [host, viewer]) page.setDefaultTimeout(patiently.timeout);
  const [atHost, atViewer] = await Promise.all([watchCallMedia(host), watchCallMedia(viewer)]);
  const media = () => Promise.all([atHost(), atViewer()]);
  await Promise.all([logIn(host, layla.email), logIn(viewer, aarav.email)]);

  await tap(host, 'Live');
  await tapNew(host, 'Start Streaming');
  await button(host, 'Mute').waitFor();
  await viewer.evaluate(() => globalThis.plendiOpen?.('ListofLive'));
  await tap(viewer, 'Watch live');
  await host.getByLabel('Viewers: 1').waitFor();
  const sending = { sees: 0, hears: 0, devices: ['audio', 'video'] };
  await expect.poll(media, patiently).toEqual([sending, { sees: 1, hears: 1, devices: [] }]);

  await tap(viewer, 'Send a gift');
  await tap(viewer, 'Get coins');
  await shown(viewer, 'Coins 100').click();
  await tap(viewer, /^Buy 100 coins/);
  await tap(viewer, 'OK');
  await tap(viewer, 'Back');
  await tap(viewer, 'Send a gift');
  await shown(viewer, 'Lantern').waitFor();
  await viewer.waitForTimeout(DOUBLE_TAP + 50);
  await shown(viewer, 'Lantern').click();
  await host.getByLabel('Gift coins: 50').waitFor();
  await viewer.getByText('Aarav Menon sent Lantern Coins 50').waitFor();
  await host.getByLabel('Say something...').fill('Thank you!');
  await host.keyboard.press('Enter');
  await viewer.getByText('Thank you!').waitFor();
  expect([aarav.coins, await host.getByText('Thank you!').count()]).toEqual([50, 1]);

  await tap(viewer, 'Request');
  await tapNew(host, 'Accept');
  const both = { ...sending, sees: 1, hears: 1 };
  await expect.poll(media, patiently).toEqual([both, both]);

  await tap(host, 'Close');
  await tap(host, 'End live');
  await viewer.getByText('This broadcast has finished.').waitFor();
  const off = { sees: 0, hears: 0, devices: [] };
  expect(await media()).toEqual([off, off]);
  await host.getByLabel('Add a caption (optional)').fill('Our first live');
  await host.waitForTimeout(DOUBLE_TAP + 50);
  await tap(host, 'Save to profile');
  await host.getByText('Saved to your profile').waitFor();
  expect(wallOf(world, aarav, layla).media[0]).toMatchObject({ caption: 'Our first live', media: [{ type: 'video' }] });
});

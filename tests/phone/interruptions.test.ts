import { expect, test } from 'vitest';
import { posts, recordOf } from '../../localserver/feed/posts';
import { privateChat } from '../../localserver/messenger/conversations';
import { callFromOmar, openApp, server } from './openApp';
import type { Phone } from './phone';

const patience = { timeout: 30_000 };
const heard = (phone: Phone, kind: 'sounds' | 'videos') =>
  (phone.ask(kind) as { playing: boolean; muted?: boolean }[]).filter(({ playing, muted }) => playing && !muted);

/** Somebody rings: nothing but the ringtone is heard, and neither camera nor microphone stays on. */
async function rings(phone: Phone) {
  const call = await callFromOmar('video');
  await phone.see('Answer call');
  await expect
    .poll(
      () => [heard(phone, 'sounds'), heard(phone, 'videos'), phone.ask('cameras'), phone.ask('recording')],
      patience,
    )
    .toMatchObject([[{ uri: expect.stringContaining('ringtone') }], [], [], false]);
  return call;
}

async function hangUp(phone: Phone) {
  await phone.rest();
  await phone.press('End call');
  await expect.poll(() => phone.texts(), patience).not.toContain('End call');
}

const declinedCall = (phone: Phone) => rings(phone).then(() => hangUp(phone));

test('a call silences a reel, a story, a voice note, a recording and a music preview; what was recorded is kept', async () => {
  const { world } = server;
  const [me, , noura] = world.people;
  const phone = await openApp();
  await phone.open('ShowReel');
  await expect.poll(() => heard(phone, 'videos'), patience).toHaveLength(1);
  await declinedCall(phone);
  await expect.poll(() => heard(phone, 'videos'), patience).toHaveLength(1);

  const story = posts(world).all.find((post) => post.effects?.filterName === 'noir')!;
  await phone.open('StoryViewer', { itemdata: [recordOf(world, me, story)] });
  await expect.poll(() => heard(phone, 'sounds'), patience).toHaveLength(1);
  await declinedCall(phone);
  await expect.poll(() => heard(phone, 'sounds'), patience).toHaveLength(1);

  await phone.open('ChatDetails', { partner: noura._id });
  await phone.press('Record voice message');
  await expect.poll(() => phone.ask('recording'), patience).toBe(true);
  await phone.settle();
  await declinedCall(phone);
  await phone.press('Send voice message');
  await phone.press('Play voice message');
  await expect.poll(() => heard(phone, 'sounds'), patience).toHaveLength(1);
  await declinedCall(phone);

  await phone.open('CreateStory');
  await expect.poll(() => phone.ask('cameras'), patience).toHaveLength(1);
  await phone.settle();
  phone.ask('press', 'Take photo. Hold to record video', true);
  await phone.see('REC  0:00');
  await rings(phone);
  phone.ask('lift');
  await hangUp(phone);
  await phone.press('Add music');
  await phone.press('Play Slow Friday');
  await expect.poll(() => heard(phone, 'sounds'), patience).toHaveLength(1);
  await declinedCall(phone);

  await phone.open('CreateStorytext');
  await phone.press('Done');
  phone.ask('choose', { type: 'video', mimeType: 'video/mp4', duration: 7500 });
  await phone.press('Video');
  await phone.press('Play');
  await expect.poll(() => heard(phone, 'videos'), patience).toHaveLength(1);
  await rings(phone);
});

test('a phone call that is taken over the app leaves a half-spoken voice note to its sender', async () => {
  const { world } = server;
  const [layla, , noura] = world.people;
  const phone = await openApp({ ios: true });
  await phone.open('ChatDetails', { partner: noura._id });
  await phone.press('Record voice message');
  await phone.see('Recording');
  phone.ask('phoneCall');
  await phone.see('Recording stopped');
  await phone.press('Send voice message');
  const { messages } = privateChat(world, layla._id, noura._id)!;
  await expect.poll(() => messages.at(-1)!.messagetype, patience).toBe('audio');
});

test('a reel that is posted during a call leads home only after it', async () => {
  const { world } = server;
  const phone = await openApp();
  await phone.open('TestRurev');
  await expect.poll(() => phone.ask('cameras'), patience).toHaveLength(1);
  await phone.settle();
  await phone.press('Record video');
  await phone.see('Stop recording');
  await declinedCall(phone);
  await phone.see('Effects');
  await phone.press('Next');

  const before = posts(world).all.length;
  const release = world.hold('/api/videoprocessing/export-music-video');
  await phone.pressNew('Share Now');
  const call = await rings(phone);
  await phone.pressNew('Answer call');
  release();
  await expect.poll(() => posts(world).all.length, patience).toBe(before + 1);
  await phone.press('Toggle microphone');
  await expect.poll(() => phone.ask('rtc'), patience).toMatchObject({ microphone: false });
  expect(call.status).toBe('active');
  await phone.rest();
  await phone.press('End call');
  await phone.see('Home feed');
});

const url = 'https://plendi.example/long.mp4';

test('a call that comes during a video in full screen is seen and heard', async () => {
  const phone = await openApp();
  await phone.open('VideoDetails', { video: { _id: '1', title: 'Dunes', url } });
  await phone.press('Full screen');
  await rings(phone);
});

test('a video goes on when an iPhone leaves its full screen', async () => {
  const phone = await openApp({ ios: true });
  await phone.open('VideoDetails', { video: { _id: '1', title: 'Dunes', url } });
  await phone.press('Full screen');
  phone.ask('endFullScreen');
  await phone.rest();
  await phone.settle();
  expect([phone.ask('videos'), phone.texts()]).toMatchObject([
    [{ playing: true }],
    expect.not.arrayContaining(['Play']),
  ]);
});

test.each([
  ['Android', false, 'soundElsewhere'],
  ['an Android phone without its headphones', false, 'unplug'],
  ['an iPhone', true, 'soundElsewhere'],
])(
  'a video that %s has paused shows it, or plays on silently; one that was cut off goes on from there',
  async (_, ios, interrupt) => {
    const phone = await openApp({ ios });
    const playing = () => expect.poll(() => phone.ask('videos'), patience).toMatchObject([{ playing: true }]);
    await phone.open('VideoDetails', { video: { _id: '1', title: 'Dunes', url } });
    await playing();
    phone.ask('leave');
    phone.ask('enter');
    await playing();
    phone.ask(interrupt);
    await phone.press('Play');
    await playing();
    phone.ask('breakVideos', 4);
    await phone.press('Play');
    await expect.poll(() => phone.ask('videos'), patience).toMatchObject([{ playing: true, currentTime: 4 }]);

    await phone.draw('platform/Video', 'Video', { source: { uri: url } });
    await expect.poll(() => heard(phone, 'videos'), patience).toHaveLength(1);
    phone.ask(interrupt);
    await expect.poll(() => phone.ask('videos'), patience).toMatchObject([{ playing: true, muted: true }]);
  },
);

test('the timeline’s reel is loaded once, and plays on after another screen and another app', async () => {
  const phone = await openApp();
  const playing = (now: boolean) =>
    expect.poll(() => phone.ask('videos'), patience).toMatchObject([{ playing: now, muted: true }]);
  await playing(true);
  await phone.press('Search');
  await playing(false);
  phone.ask('back');
  await playing(true);
  phone.ask('leave');
  await playing(false);
  phone.ask('enter');
  await playing(true);
  expect(phone.called('loadVideo')).toHaveLength(1);
});

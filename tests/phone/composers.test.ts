import { expect, test } from 'vitest';
import { posts } from '../../localserver/feed/posts';
import { openApp, server } from './openApp';

const SHUTTER = 'Take photo. Hold to record video';
const SHARE = 'Share to your story';
const UPLOAD = '/apis/posting/media/upload';
const PUBLISH = '/apis/feed/posts';
const patience = { timeout: 20_000 };

test('a post with a photo, and a recorded story with a look, a caption and music', async () => {
  const { all } = posts(server.world);
  const phone = await openApp();
  await phone.open('CreatePost');
  await phone.press('Photo/video');
  await phone.see('Remove photo');
  await phone.type("What's on your mind?", 'From my phone');
  await phone.press('Post');
  await phone.see('Home feed');
  expect(all[0]).toMatchObject({ caption: 'From my phone', media: [{ type: 'image' }] });
  expect(server.world.callsTo('/apis/postreel/updatePost')[0].body).toMatchObject({
    sound: 'null',
    location: '',
    xfontstyle: '',
  });

  await phone.press('Add to your story');
  await expect.poll(() => phone.ask('cameras'), patience).toEqual(['back']);
  await phone.press('Flip camera');
  await expect.poll(() => phone.ask('cameras'), patience).toEqual(['front']);
  await phone.settle();
  await phone.hold(SHUTTER, 'REC  0:00');
  await phone.press('Filters');
  expect(phone.ask('cameras')).toEqual([]);
  await phone.press('Noir filter');
  await phone.press('Add text');
  await phone.type('Add a caption...', 'Hello ');
  await phone.press('Done');
  await phone.press('Add music');
  await phone.press('Use Slow Friday');
  await expect.poll(() => phone.ask('sounds'), patience).toMatchObject([{ playing: true, loop: true }]);
  phone.ask('back');
  await phone.press('Keep editing');
  await phone.press(SHARE);
  await phone.see('Home feed');
  expect(all[0]).toMatchObject({
    kind: 'Story',
    caption: 'Hello',
    media: [{ type: 'video', duration: 2 }],
    music: { title: 'Slow Friday' },
    effects: { filterName: 'noir' },
  });
  expect(phone.ask('sounds')).toEqual([]);
});

test('a photo shot for a story is turned upright before it is drawn, and an interrupted recording is kept', async () => {
  const phone = await openApp();
  async function openCamera() {
    await phone.open('CreateStory');
    await expect.poll(() => phone.ask('cameras'), patience).toEqual(['back']);
    await phone.settle();
  }
  await openCamera();
  await phone.press(SHUTTER);
  await phone.see(SHARE);
  expect(phone.called('saveAsync')).toEqual([[{ format: 'jpeg', compress: 0.9 }]]);

  await openCamera();
  expect(phone.ask('awake')).toBe(false);
  await phone.hold(SHUTTER, 'REC  0:00');
  expect(phone.ask('awake')).toBe(true);
  phone.ask('interruptRecording');
  await phone.see(SHARE);
  await expect.poll(() => phone.ask('awake')).toBe(false);
});

test('an animated picture becomes a still story', async () => {
  const phone = await openApp();
  await phone.open('CreateStory');
  phone.ask('choose', { uri: 'file:///party.gif', fileName: 'party.gif', mimeType: 'image/gif' });
  await phone.press('Choose photo or video');
  await phone.see(SHARE);
  await phone.settle();
});

test('without the camera a text story is shared, and uploaded again only when its picture has changed', async () => {
  const { world } = server;
  const phone = await openApp({ refused: ['CAMERA'] });
  // The start asks twice.
  for (const answer of ['Cancel', 'OK', 'Cancel']) await phone.press(answer);
  await phone.open('CreateStory');
  await phone.see('Allow camera access to capture a story.');
  phone.ask('choose', { type: 'video', mimeType: 'video/mp4', duration: 60_300 });
  await phone.press('Choose photo or video');
  await phone.see('Choose a shorter video');
  await phone.press('OK');
  await phone.press('Create text story');
  await phone.type('Type something...', 'Eid Mubarak');
  await phone.press('Done');

  async function shareInVain() {
    world.answerNext(PUBLISH, { status: 503, body: { message: 'Not now' } });
    await phone.settle();
    await phone.press(SHARE);
    await phone.see('Not now');
    await phone.press('OK');
    await phone.see('Your story');
    return world.callsTo(UPLOAD).length;
  }
  expect(await shareInVain()).toBe(1);
  await phone.press('Add music');
  await phone.press('Use Slow Friday');
  expect(await shareInVain()).toBe(1);
  await phone.press('Change background');
  await phone.settle();
  await phone.press(SHARE);
  await phone.see('Home feed');
  expect(world.callsTo(UPLOAD)).toHaveLength(2);
  expect(posts(world).all[0]).toMatchObject({ kind: 'Story', caption: '', media: [{ type: 'image' }] });
});

test('the reel camera: "Photo" ends a recording in the preview, back forgets a clip, and a clip is published', async () => {
  const phone = await openApp();
  await phone.open('TestRurev');
  async function record() {
    await expect.poll(() => phone.ask('cameras'), patience).toEqual(['front']);
    await phone.settle();
    await phone.press('Record video');
    await phone.see('Stop recording');
  }
  await record();
  await phone.press('Photo');
  await phone.press('Done');
  await phone.see('Effects');
  await phone.press('Audio');
  await phone.press('Use Slow Friday');
  const heard = () => [...phone.ask('videos'), ...phone.ask('sounds')];
  await expect.poll(heard, patience).toMatchObject([{ playing: true, muted: false }, { playing: true }]);
  phone.ask('unplug');
  await expect.poll(heard, patience).toMatchObject([{ playing: true, muted: true }]);
  phone.ask('back');
  await phone.press('Next');
  await phone.see('Nothing recorded yet');
  await phone.press('OK');

  await phone.press('15s');
  await record();
  await phone.rest();
  await phone.press('Stop recording');
  await phone.see('Effects');
  await phone.press('Next');
  await phone.pressNew('Share Now');
  await phone.see('Home feed');
  expect(posts(server.world).all[0]).toMatchObject({ kind: 'Reel', media: [{ type: 'video' }] });
  expect(phone.ask('cameras')).toEqual([]);
});

import { expect, test } from 'vitest';
import { PHOTO_FILTERS, VIDEO_FILTERS } from '#/create/camera/canvas/looks';
import { openApp, server } from './openApp';

test('a photo from the library gets a look, a text and a sticker, and is published as it was shown', async () => {
  const phone = await openApp();
  await phone.open('NewReelcamera', { picture: 'content://media/1' });
  await phone.press('Filters');
  await phone.press('Graphite');
  await phone.press('Text');
  await phone.type('Start typing', 'مرحبا 🎈');
  await phone.press('Background');
  await phone.press('Done');
  await phone.press('Stickers');
  await phone.press('Sticker 1');
  await phone.see('Sticker');
  const stage = () => phone.ask('canvases').shown[0];
  await expect
    .poll(stage)
    .toMatchObject([
      { matrix: PHOTO_FILTERS.find((look) => look.name === 'Graphite')!.matrix },
      { box: '#000000' },
      { text: 'مرحبا 🎈', font: 'Classica-Bold' },
      { image: expect.any(String) },
    ]);
  expect(phone.called('saveAsync').map(([{ format }]) => format)).toEqual(['jpeg', 'png']);

  await phone.press('Next: add a caption and share');
  await phone.see('Share Now');
  expect(phone.ask('canvases').saved).toEqual(stage());
  expect(Object.keys(phone.ask('files')).join()).toMatch(/reel_pick_\d+\.jpg.*canvas_\d+\.jpg/);
  await phone.pressNew('Share Now');
  await phone.see('Post is processing waiting for rechecking');
  expect(server.world.callsTo('/api/videoprocessing/export-music-audio')).toHaveLength(1);
});

test('Android plays a clip silently beneath the canvas, through its look, until a photo takes its place', async () => {
  const phone = await openApp({ ios: false });
  await phone.open('NewReelcamera');
  phone.ask('choose', { type: 'video', uri: 'file:///clip.mp4' });
  await phone.press('Choose video');
  await expect.poll(() => phone.ask('videos')).toMatchObject([{ playing: true, muted: true }]);
  await phone.press('Filters');
  await phone.press('Vintage');
  const { matrix } = VIDEO_FILTERS.find((look) => look.name === 'Vintage')!;
  await expect.poll(() => phone.ask('colorMatrices')).toEqual([matrix]);
  phone.ask('choose', {});
  await phone.press('Photo');
  await expect.poll(() => phone.ask('videos')).toEqual([]);
});

test('an iPhone draws a clip on the canvas, upright and silent, until a photo takes its place, which is still there after a look at another app', async () => {
  const phone = await openApp({ ios: true });
  await phone.open('NewReelcamera');
  phone.ask('choose', { type: 'video', uri: 'file:///clip.mp4' });
  await phone.press('Choose video');
  await expect.poll(() => phone.ask('canvases').shown[0]).toMatchObject([{ image: 'file:///clip.mp4', rotation: 90 }]);
  expect(phone.ask('canvasClips')).toMatchObject([{ playing: true, volume: 0 }]);
  phone.ask('choose', {});
  await phone.press('Photo');
  await expect.poll(() => phone.ask('canvasClips')).toEqual([]);
  const photo = () => expect.poll(() => phone.ask('canvases').shown[0]).toMatchObject([{ image: expect.any(String) }]);
  await photo();
  phone.ask('leave');
  phone.ask('enter');
  await photo();
});

test('a video of an iPhone’s library plays from a copy of the app’s own', async () => {
  const phone = await openApp({ ios: true });
  await phone.open('NewReels');
  await phone.press('Video');
  const image = expect.stringMatching(/^file:.*reel_pick_\d+\.mp4$/);
  await expect.poll(() => phone.ask('canvases').shown[0]).toMatchObject([{ image }]);
});

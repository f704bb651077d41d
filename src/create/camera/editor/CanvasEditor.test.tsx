import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { currentScreen, freshPhone, openScreen, press, type } from '#tests/app';
import { choose, microphone, photo, playing, video } from '#tests/media';
import { answerAlert, see, tap, tapNew, tapTwice } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { tracks } from '../../../../localserver/reels/music';

const { world } = server;
const STICKERS = '/apis/auth/stickers';
const NEXT = 'Next: add a caption and share';
const [first, second] = tracks;
const heard = () => playing().map(({ src, loop }) => ({ file: new URL(src).pathname, loop }));

beforeEach(async () => {
  await freshPhone();
  await signIn();
});

/** Gives the text parts that the server received. */
async function share(road: string) {
  await tapTwice(NEXT, 'Share Now');
  await tapNew('Share Now');
  await see('Post is processing waiting for rechecking');
  await expect.poll(currentScreen).toBe('HomeDodovu');
  return world.callsTo(`/api/videoprocessing/${road}`).at(-1)!.body as Record<string, string>;
}

test('a clip goes up with its text, the places of its stickers and the last track, which loops until then', async () => {
  await openScreen('NewReelcamera', { picture: '888.jpg', musictype: 'yes' });
  await tap(`Use ${first.musicname}`);
  await see('Add a photo or video');
  expect(screen.getByRole('button', { name: 'Text' }).hasAttribute('disabled')).toBe(true);
  await tap('Sound');
  await tap(`Use ${second.musicname}`);
  // Listening to another one in the sheet only interrupts it.
  await tap('Sound');
  await tap(`Play ${first.musicname}`);
  await expect.poll(heard).toEqual([{ file: first.musicfile, loop: false }]);
  await tap('Close music');
  await expect.poll(heard).toEqual([{ file: second.musicfile, loop: true }]);
  act(() => navigationRef.navigate('TestSound'));
  await expect.poll(heard).toEqual([]);
  act(() => navigationRef.goBack());
  await expect.poll(heard).toEqual([{ file: second.musicfile, loop: true }]);

  await tap('Choose video');
  await choose(video());
  await screen.findByRole('button', { name: NEXT });
  await tap('Text');
  await type('Start typing', 'Yalla');
  await press('Done');

  world.answerNext(STICKERS, { status: 500, body: { message: 'Down' } });
  await tap('Stickers');
  await expect.poll(() => world.callsTo(STICKERS)).toHaveLength(1);
  await tap('Stickers');
  for (const count of [1, 2]) {
    await tap('Stickers');
    await tap(`Sticker ${count}`);
    await expect.poll(() => screen.queryAllByLabelText('Sticker').length).toBe(count);
  }
  expect(world.callsTo(STICKERS)).toHaveLength(2);

  const sent = await share('export-music-video');
  expect(JSON.parse(sent.layers)).toMatchObject([{ type: 'text', value: 'Yalla', fontSize: 40, color: '#ffffff' }]);
  const place = { id: expect.any(String), x: expect.any(Number), y: expect.any(Number), size: 100 };
  expect(JSON.parse(sent.emojioverlays)).toEqual([place, place]);
  expect(JSON.parse(sent.sound)).toEqual({ id: second._id, file: server.url + second.musicfile });
  await expect.poll(heard).toEqual([]);
});

test('a file that is no picture leaves the photo that was there, and a removed track is not published', async () => {
  await openScreen('CreateStorymusic');
  await tap(`Use ${first.musicname}`);
  await tap('Remove music');
  expect(heard()).toEqual([]);
  await tap('Photo');
  await choose(photo());
  await tap('Filters');
  await see('Graphite');
  await tap('Photo');
  await choose(new File([], 'notes.jpg', { type: 'image/jpeg' }));
  expect(await answerAlert('Could not open that photo')).toContain('Choose another one.');
  await tap('Filters');
  expect(await share('export-music-audio')).toMatchObject({ isimagefile: 'Image', sound: '{}' });
});

test('a photo is rendered without a removed track, and once more with what was added meanwhile', async () => {
  microphone.refused = true;
  await openScreen('TestRurev');
  await answerAlert('Permissions required');
  await tap('Gallery');
  await choose(photo());
  await tap('Audio');
  await tap(`Use ${first.musicname}`);
  await tap('Remove music');
  await answerAlert('sound stop');
  expect(heard()).toEqual([]);
  // The server doesn't list the downloads of its media.
  const fetched = vi.spyOn(globalThis, 'fetch');
  const rendered = () => world.callsTo('/api/videoprocessing/image-audio-text-process').map(({ status }) => status);
  await tap('Next');
  await expect.poll(rendered).toEqual([200]);
  expect(fetched).not.toHaveBeenCalledWith(server.url + first.musicfile);
  await tap('Audio');
  await tap(`Use ${first.musicname}`);
  await see('New Reel Post');
  expect(rendered()).toEqual([200, 200]);
  expect(fetched).toHaveBeenCalledWith(server.url + first.musicfile);
  fetched.mockRestore();
});

test('the chosen track keeps its bin after its end and whatever else was listened to, and is published', async () => {
  await openScreen('CreateStorymusic');
  await tap(`Use ${first.musicname}`);
  await screen.findByLabelText('Remove music');
  fireEvent.ended(playing()[0]);
  await tap('Sound');
  await tap(`Play ${second.musicname}`);
  await expect.poll(heard).toEqual([{ file: second.musicfile, loop: false }]);
  await tap('Close music');
  await expect.poll(heard).toEqual([]);
  expect(screen.queryByLabelText('Remove music')).not.toBeNull();
  await tap('Video');
  await choose(video());
  await expect.poll(() => document.querySelector('video[src^="blob:"]')).not.toBeNull();
  expect(JSON.parse((await share('export-music-video')).sound).id).toBe(first._id);
});

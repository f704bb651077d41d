import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { currentScreen, freshPhone, openScreen, press, scrollToEnd, type } from '#tests/app';
import { choose, photo, playing, speaker } from '#tests/media';
import { answerAlert, rest, see, tap } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { posts } from '../../../localserver/feed/posts';
import { INACTIVE_TRACK, LOST_TRACK, tracks } from '../../../localserver/reels/music';

const { world } = server;
const POST = '/apis/postreel/updatePost';
const TEXT = "What's on your mind?";

const heard = () => playing().map((player) => tracks.find((track) => player.src.endsWith(track.musicfile))?.musicname);
const pressLabel = async (label: string) => fireEvent.click(await screen.findByLabelText(label));

async function post() {
  const button = await screen.findByRole('button', { name: 'Post' });
  await waitFor(() => expect(button.hasAttribute('disabled')).toBe(false));
  fireEvent.click(button);
  fireEvent.click(button);
}

beforeEach(async () => {
  await freshPhone();
  await signIn();
  world.calls.length = 0;
});

test('a post outlives a lost connection and a strange answer, and arrives once with all its fields', async () => {
  const [me, friend] = world.people;
  await openScreen('CreatePost', { openFeeling: true });
  await type('Search', 'SAD ');
  await pressLabel('Feeling sad');
  await type(TEXT, ' Rain again ');
  await pressLabel('Background 2');
  await press('Public');
  await pressLabel('Tag People');
  await pressLabel(`Tag ${friend.name}`);
  await pressLabel('Done');
  await pressLabel('Type a place');
  await type('Place name', '  Hatta   Dam ');
  await press('Add');
  await pressLabel('Music');
  await pressLabel('Use Slow Friday');
  await pressLabel('Photo/video');
  await choose(photo(), photo());
  await screen.findByLabelText('Photo/video: 2');

  for (const answer of [{ status: 0 }, { status: 200, body: { success: false } }]) {
    world.answerNext(POST, answer);
    await post();
    await answerAlert('Upload Failed');
  }
  world.answerNext(POST, { status: 200, body: { message: 'Queued' } });
  await post();
  await expect.poll(() => world.callsTo(POST)[2]?.status).toBe(200);
  expect(heard()).toEqual(['Slow Friday']);
  await post();
  await expect.poll(currentScreen).toBe('HomeDodovu');

  expect(heard()).toEqual([]);
  expect(world.callsTo(POST)).toHaveLength(4);
  expect(posts(world).all[0]).toMatchObject({ audience: 'onlyMe', media: [{ type: 'image' }, { type: 'image' }] });
  // This page's form reader loses empty fields: the phone's test sees those.
  expect(Object.entries(world.callsTo(POST)[2].body as object)).toEqual([
    ['videoTitle', ' Rain again '],
    ['username', me._id],
    ['sound', JSON.stringify({ id: tracks[1]._id, file: tracks[1].musicfile })],
    ['music', JSON.stringify({ id: tracks[1]._id })],
    ['tagpeople', JSON.stringify([{ _id: friend._id, name: friend.name, image: friend.image }])],
    ['location', 'Hatta Dam'],
    ['sharegroup', '[]'],
    ['posttype', 'Post'],
    ['ispost', 'Private'],
    ['posttypechild', 'POST'],
    ['xbackgroundcolor', '#6a11cb,#2575fc'],
    ['xfontsize', '14'],
    ['textalign', 'left'],
    ['feeling', '{"key":"sad"}'],
  ]);
});

test('a double tap takes out one photo', async () => {
  await openScreen('CreatePost');
  await pressLabel('Photo/video');
  await choose(photo(), photo(), photo());
  await screen.findByLabelText('Photo/video: 3');
  const removeFirst = () => fireEvent.click(screen.getAllByLabelText('Remove photo')[0]);
  vi.useFakeTimers({ toFake: ['Date'] });
  removeFirst();
  removeFirst();
  vi.useRealTimers();
  expect(screen.getAllByLabelText('Remove photo')).toHaveLength(2);
  await rest();
});

test('what is on its way stays as it was sent', async () => {
  await openScreen('CreatePost');
  await type(TEXT, 'For everybody');
  const release = world.hold(POST, { status: 500 });
  await post();
  await expect.poll(() => world.switches).toEqual([]);
  await press('Public');
  await see('Public');
  release();
  await answerAlert('Upload Failed');
  await press('Public');
  await see('Only me');
});

test('the music sheet pages and searches, and only what was chosen last is heard', async () => {
  await openScreen('CreatePost');
  await pressLabel('Music');
  await pressLabel(`Play ${LOST_TRACK}`);
  await see(`Could not play "${LOST_TRACK}".`);
  expect(screen.queryByText(INACTIVE_TRACK)).toBeNull();
  await waitFor(() => {
    scrollToEnd(screen.getByText('Desert Evening'));
    expect(world.callsTo('/apis/musics/getMusic')).toHaveLength(2);
  });
  await type('Search music', 'rain');
  await waitFor(() => expect(screen.queryByText('Desert Evening')).toBeNull());

  speaker.slow = true;
  await pressLabel('Play First Rain');
  await pressLabel('Use Rain on the Corniche');
  speaker.finishLoading();
  expect(heard()).toEqual(['Rain on the Corniche']);
  await pressLabel('Change music');
  await pressLabel('Close music');
  expect(heard()).toEqual([]);
  await pressLabel('Play music');
  expect(heard()).toEqual(['Rain on the Corniche']);

  await pressLabel('Change music');
  await pressLabel(`Use ${LOST_TRACK}`);
  speaker.finishLoading();
  await answerAlert('Music unavailable');
  await pressLabel('Change music');
  await pressLabel('Use Desert Evening');
  await tap('Close');
  await expect.poll(currentScreen).toBe('HomeDodovu');
  await waitFor(() => expect(screen.queryByLabelText('Change music')).toBeNull());
  speaker.finishLoading();
  expect(heard()).toEqual([]);
});

test('suggestions belong to the text that stands in the field', async () => {
  const SUGGEST = '/apis/feed/places/autocomplete';
  await openScreen('CreatePost');
  await pressLabel('Type a place');
  world.answerNext(SUGGEST, { delay: 200 });
  await type('Place name', 'hatta');
  await expect.poll(() => world.callsTo(SUGGEST)).toHaveLength(1);
  await type('Place name', 'd');
  await type('Place name', 'deira');
  const suggestion = await screen.findByLabelText('Use Deira, Dubai');
  expect(screen.queryByLabelText('Use Hatta Dam, Hatta')).toBeNull();
  expect(world.callsTo(SUGGEST)).toHaveLength(2);
  fireEvent.click(suggestion);
  await screen.findByLabelText('Location: Deira, Dubai');
});

test('the music page asks again for a page that failed, and plays only the track tapped last', async () => {
  const MUSIC = '/apis/musics/getMusic';
  await openScreen('MusicShowPage');
  const row = await see('Desert Evening');
  world.answerNext(MUSIC, { status: 500 });
  await waitFor(() => {
    scrollToEnd(row);
    screen.getByText('Try again');
  });
  await press('Try again');
  await expect
    .poll(() =>
      world
        .callsTo(MUSIC)
        .slice(0, 3)
        .map((call) => call.query.page),
    )
    .toEqual(['1', '2', '2']);

  speaker.slow = true;
  await pressLabel('Play Desert Evening');
  await pressLabel('Play Slow Friday');
  speaker.finishLoading();
  expect(heard()).toEqual(['Slow Friday']);
  await pressLabel('Done');
  await expect.poll(heard).toEqual([]);
});

import { screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { currentScreen, openApp, press, type } from '#tests/app';
import { choose, photo } from '#tests/media';
import { answerAlert, pressWhenFree, see, tap } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { posts } from '../../../../localserver/feed/posts';

const { world } = server;
const RENDER = '/apis/video/convert-image-to-video';
const SUBMIT = '/api/videoprocessing/template-post-to-reel';

async function fill(slot: string) {
  const picture = () => [...screen.getByLabelText(slot).querySelectorAll('img')].at(-1)?.src;
  await screen.findByLabelText(slot);
  const former = picture();
  await tap(slot);
  await choose(photo());
  await waitFor(() => expect([undefined, former]).not.toContain(picture()));
}

test('a refused photo is changed, and a failed submit keeps the caption', async () => {
  await signIn();
  await openApp('ListTemplate');
  await press('2 Clips');
  await fill('Clip 2');
  await press('Next');
  await see('Please select all required clips');
  await fill('Clip 1');
  await tap('Clip 1');
  await answerAlert('You can only select 2 images');

  world.answerNext(RENDER, { status: 500 });
  await pressWhenFree('Next');
  await see('Something went wrong');
  await fill('Clip 2');
  world.answerNext(RENDER, { status: 200, body: { message: 'No' } });
  await pressWhenFree('Next');
  await see('Having issue with images please change ur image its corrupt');
  await see('Next');
  await fill('Clip 1');
  await press('Next');
  await press('Submit to Reels');
  expect(world.callsTo(RENDER).at(-1)!.body).toMatchObject({ durations: '[10,10.3]' });

  await type('What’s on your mind?', ' Our trip ');
  world.answerNext(SUBMIT, { status: 200, body: { message: 'No' } });
  await pressWhenFree('Submit');
  await see('Upload failed');
  await pressWhenFree('Submit');
  await expect.poll(currentScreen).toBe('HomeDodovu');
  expect(world.callsTo(SUBMIT).at(-1)!.body).toMatchObject({ videoTitle: ' Our trip ', ispost: 'public' });
  expect(posts(world).all[0]).toMatchObject({ kind: 'Reel', caption: 'Our trip', draft: false });
});

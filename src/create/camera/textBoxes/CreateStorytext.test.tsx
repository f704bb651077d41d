import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { currentScreen, openApp, press, type } from '#tests/app';
import { choose, video } from '#tests/media';
import { answerAlert, see, tapNew } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { navigationRef } from '#/core/navigation/navigationRef';
import { posts } from '../../../../localserver/feed/posts';

const { world } = server;
const STORY = '/apis/reel/updateReelpost';

test('what was entered outlasts a failure, and a double press posts one story', async () => {
  await signIn();
  await openApp('CreateStorytext');
  await type('Type your text here...', 'Good morning');
  await press('Done');
  await press('Video');
  await choose(video());
  await see('Video Player');
  await press('Next');

  await type('Write a caption...', 'From the beach');
  await press('Who can see this story?');
  for (const index of [0, 1]) {
    await press('Tag People');
    fireEvent.click((await screen.findAllByLabelText(/^Tag [A-Z\u0600-\u06ff]/))[index]);
    await press('Done');
  }
  world.answerNext(STORY, { status: 413, body: { message: 'That file is too large' } });
  await tapNew('Share Now');
  expect(await answerAlert('Could not post')).toContain('That file is too large');

  const share = await see('Share Now');
  fireEvent.click(share);
  fireEvent.click(share);
  await expect.poll(currentScreen).toBe('HomeDodovu');
  expect(navigationRef.getRootState()?.routes).toHaveLength(1);
  expect(world.callsTo(STORY)).toHaveLength(2);
  expect(posts(world).all[0]).toMatchObject({
    kind: 'Story',
    caption: 'From the beach',
    audience: 'onlyMe',
    tagged: [expect.any(String), expect.any(String)],
    overlays: { text: [{ text: 'Good morning', x: 100, y: 100 }] },
  });
});

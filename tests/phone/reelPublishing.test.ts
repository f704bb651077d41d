import { expect, test } from 'vitest';
import { posts } from '../../localserver/feed/posts';
import { openApp, server } from './openApp';

test('the gallery lists the phone’s own media, and a text story with a clip is published', async () => {
  const phone = await openApp();
  await phone.open('NewReels');
  await phone.press('Videos');
  await phone.see('1:15');

  await phone.open('CreateStorytext');
  await phone.type('Type your text here...', 'Good morning');
  await phone.press('Done');
  await phone.see('Good morning');
  phone.ask('choose', {
    type: 'video',
    mimeType: 'video/mp4',
    uri: 'file:///localserver/media/clips/cat-blink.mp4',
    duration: 7500,
  });
  await phone.press('Video');
  await phone.press('Post');
  await phone.type('Write a caption...', 'From the beach');
  await phone.pressNew('Share Now');
  await phone.see('Story posted');
  expect(posts(server.world).all[0]).toMatchObject({ kind: 'Story', caption: 'From the beach' });
});

test('with the camera refused, a reel is still made from the gallery', async () => {
  const phone = await openApp({ refused: ['CAMERA'] });
  // The app's start asks for it too.
  for (const answer of ['Cancel', 'OK', 'Cancel']) await phone.press(answer);
  await phone.open('CameraReel');
  await phone.see('App needs access to your camera');
  await phone.press('Cancel');
  await phone.see('Permissions required');
  await phone.press('OK');
  phone.ask('choose', {});
  await phone.press('Gallery');
  await phone.press('Next');
  await phone.pressNew('Share Now');
  await phone.see('Post is processing waiting for rechecking');
});

import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { openApp, server } from './openApp';

test('elements pass the rewrites in what is built for the phone, too', async () => {
  const phone = await openApp({ headless: true });
  expect(await phone.run('fixtures/elements', 'rewritten')).toEqual(['written!', 'createElement!', 'jsx!', 'jsxs!']);
});

test('a file is uploaded whole, with its progress', async () => {
  const phone = await openApp({ headless: true });
  const file = { uri: 'file:///assets/icon.png', name: 'icon.png', type: 'image/png' };
  const { data, progress } = await phone.run<any>('fixtures/upload', 'upload', file);
  const kept = server.world.files.get(data.media[0].url);
  expect(kept?.bytes.equals(readFileSync('assets/icon.png'))).toBe(true);
  expect(progress).toEqual([0.5, 1]);
});

test('a paused video stays paused when it is muted or given another speed, and lets the phone fall asleep', async () => {
  const phone = await openApp({ headless: true });
  for (const { paused, ...settings } of [
    { paused: true, muted: false, rate: 1 },
    { paused: true, muted: true, rate: 1 },
    { paused: true, muted: true, rate: 2 },
    { paused: false, muted: true, rate: 2 },
  ]) {
    await phone.draw('platform/Video', 'Video', { source: { uri: 'file:///clip.mp4' }, paused, ...settings });
    expect(phone.ask('videos')).toMatchObject([{ playing: !paused, awake: !paused, ...settings }]);
  }
});

test.each([
  [[], { idToken: 'google-token' }],
  [['RNGoogleSignin'], { failure: 'not in this build' }],
])('Google sign-in in a build without %j answers %j', async (without, answer) => {
  const phone = await openApp({ headless: true, without });
  expect(await phone.run('platform/googleSignIn', 'googleSignIn', 'client')).toEqual(answer);
});

test('a phone without Google’s services finds where it is, too', async () => {
  const phone = await openApp({ headless: true, ios: false });
  const read = () => phone.run('platform/position', 'readPosition', { precise: true, timeout: 5000, maximumAge: 0 });
  expect(await read()).toMatchObject({ latitude: 25.2, longitude: 55.3 });
  phone.ask('loseGoogle');
  expect(await read()).toMatchObject({ latitude: 24.5, longitude: 54.4, accuracy: 20 });
});

test('who keeps to the rough location is asked for the precise one only once', async () => {
  const phone = await openApp({ headless: true, allowed: ['COARSE_LOCATION'], refused: ['FINE_LOCATION'] });
  phone.ask('enter');
  const ask = () => phone.run('fixtures/media', 'request', 'preciseLocation');
  expect([await ask(), await ask()]).toEqual([true, true]);
  expect(phone.called('permission question')).toEqual([['android.permission.ACCESS_FINE_LOCATION']]);
});

test('whoever has refused the location is told what an ad needs it for, and asked once', async () => {
  const phone = await openApp({ refused: ['_LOCATION'] });
  await phone.open('CreateAdsdetails', { id: '1' });
  await phone.see('App needs access to your location');
  const before = phone.called('permission question').length;
  await phone.press('OK');
  await phone.settle();
  const both = ['android.permission.ACCESS_FINE_LOCATION', 'android.permission.ACCESS_COARSE_LOCATION'];
  expect(phone.called('permission question').slice(before)).toEqual([both]);
});

test('gestures, animations and zoom run', async () => {
  const phone = await openApp({ headless: true });
  await phone.draw('fixtures/gestures', 'Gestures');
  for (const text of ['Arrived', 'Zoom', 'Picture']) await phone.see(text);
});

test.each(['google-services.json', 'GoogleService-Info.plist'])('%s has a key that Firebase starts with', (file) => {
  expect(readFileSync(`native/${file}`, 'utf8')).toMatch(/(current_key": "|API_KEY<\/key>\s*<string>)A[\w-]{38}["<]/);
});

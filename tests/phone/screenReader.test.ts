import { expect, test } from 'vitest';
import { callFromOmar, openApp, server } from './openApp';

test.each<[string, boolean, string, string]>([
  ['TalkBack', false, 'activate', 'Close'],
  ['VoiceOver', true, 'activate', 'Close'],
  ['VoiceOver’s escape gesture', true, 'escape', 'Reply'],
])('%s leaves a menu that lies in the middle of the screen', async (_, ios, gesture, name) => {
  const phone = await openApp({ ios });
  await phone.open('ChatDetails', { partner: server.world.people[2]._id });
  await phone.hold('Two of them. You owe me a karak.', 'Reply');
  phone.ask(gesture, name);
  await expect.poll(() => phone.texts()).not.toContain('Reply');
});

test.each([
  ['TalkBack', false],
  ['VoiceOver', true],
])('%s says what appears by itself, and reads nothing beneath it', async (_, ios) => {
  const phone = await openApp({ ios, as: null, stored: { 'user-language': 'ar' } });
  const inArabic = (text: string) => phone.run<string>('fixtures/app', 't', text);
  const said = () => phone.called('announceForAccessibility').flat();
  const refusal = await inArabic('The email, mobile number or password you entered is incorrect.');
  await phone.type(await inArabic('Email or mobile number'), 'layla@plendi.example');
  await phone.type(await inArabic('Password'), 'wrong');
  await phone.press(await inArabic('Log in'));
  await expect.poll(said).toEqual([refusal]);
  expect(phone.ask('heard')).toContain(refusal);

  phone.ask('emit', 'netInfo.networkStatusDidChange', { type: 'none', isConnected: false });
  await expect.poll(said).toEqual([refusal, await inArabic("You're offline")]);
  expect(phone.ask('heard')).not.toContain(refusal);

  // Behind another app it would speak over that one.
  const back = await inArabic('Back online');
  phone.ask('leave');
  phone.ask('emit', 'netInfo.networkStatusDidChange', { type: 'wifi', isConnected: true, isInternetReachable: true });
  await phone.see(back);
  expect(said()).toHaveLength(2);
  phone.ask('enter');
  await expect.poll(() => said().at(-1)).toBe(back);
});

test.each([
  ['TalkBack', false],
  ['VoiceOver', true],
])('%s says how far a call has got, and not each of its seconds', async (_, ios) => {
  const phone = await openApp({ ios });
  await callFromOmar();
  await phone.pressNew('Answer call');
  await expect.poll(() => phone.ask('rtc'), { timeout: 30_000 }).toBeTruthy();
  phone.ask('rtcEvent', 'onUserJoined', { remoteUid: 1 });
  await phone.see('0:01');
  await phone.press('End call');
  await phone.see('Call ended');
  const said = phone.called('announceForAccessibility').flat();
  expect(said).toEqual(['Incoming call', 'Connecting...', 'Call ended']);
});

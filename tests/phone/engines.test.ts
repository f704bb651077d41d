import { expect, test } from 'vitest';
import { openApp } from './openApp';
import type { Phone } from './phone';

const nodesOf = (phone: Phone, name: string): any[] =>
  phone.ask('nodes').flatMap((node: any) => (node.name === name ? node.props : []));

test('the database runs without a screen, and takes a failed transaction back', async () => {
  const phone = await openApp({ headless: true });
  await phone.run('fixtures/engines', 'addNotes', 'مرحبا', "it's");
  await expect(phone.run('fixtures/engines', 'addNotes', 'lost', "it's")).rejects.toThrow('UNIQUE');
  expect(await phone.run('fixtures/engines', 'readNotes')).toEqual([
    { text: 'مرحبا', seen: 1 },
    { text: "it's", seen: 1 },
  ]);
});

test('a video call joins with the switches set before, shows both pictures and frees the engine', async () => {
  const phone = await openApp({ headless: true });
  await phone.draw('fixtures/engines', 'Call');
  await phone.press('Call muted');
  await phone.see('joined');
  const inCall = { channel: 'talk', uid: 1, profile: 0, role: 1, backCamera: true };
  expect(phone.ask('rtc')).toEqual({ ...inCall, microphone: false, camera: true, speaker: true });
  await phone.press('Turn all');
  expect(phone.ask('rtc')).toEqual({ ...inCall, microphone: true, camera: false, speaker: false });

  phone.ask('rtcEvent', 'onUserJoined', { remoteUid: 7 });
  phone.ask('rtcEvent', 'onUserJoined', { remoteUid: 8, connection: { channelId: 'former' } });
  await phone.settle();
  await phone.see('+7');
  expect(nodesOf(phone, 'AgoraRtcTextureView').map(({ callApi }) => callApi.funcName)).toEqual([
    expect.stringContaining('setupRemoteVideo'),
    expect.stringContaining('setupLocalVideo'),
  ]);
  phone.ask('rtcEvent', 'onUserOffline', { remoteUid: 7 });
  await phone.see('-7');
  phone.ask('rtcEvent', 'onConnectionStateChanged', { state: 5 });
  await phone.see('failed');
  expect([phone.ask('rtc'), nodesOf(phone, 'AgoraRtcTextureView')]).toEqual([undefined, []]);
});

test('no engine starts for a call that is closed at once, or whose microphone is refused; an audience needs none', async () => {
  const phone = await openApp({ headless: true });
  await phone.draw('fixtures/engines', 'Call');
  await phone.press('Call and hang up');
  await phone.settle();
  expect(phone.called('initialize')).toEqual([]);

  const refusing = await openApp({ headless: true, refused: ['RECORD_AUDIO'] });
  await refusing.draw('fixtures/engines', 'Call');
  await refusing.press('Call muted');
  await refusing.see('no microphone');
  expect(refusing.called('initialize')).toEqual([]);
  await refusing.draw('fixtures/engines', 'Call', { role: 'audience' });
  await refusing.press('Call muted');
  await refusing.see('joined');
  expect([refusing.ask('rtc'), refusing.called('startPreview')]).toMatchObject([{ profile: 1, role: 2 }, []]);
});

test('a still map shows its marker and follows its centre', async () => {
  const phone = await openApp({ headless: true });
  for (const latitude of [25.2, 24.4]) {
    const center = { latitude, longitude: 55.3 };
    await phone.draw('platform/MapView', 'MapView', { center, span: 0.008, marker: center, still: true, night: true });
    expect(nodesOf(phone, 'RNMapsMapView')).toMatchObject([
      { region: { ...center, latitudeDelta: 0.008 }, scrollEnabled: false, userInterfaceStyle: 'dark' },
    ]);
    expect(nodesOf(phone, 'RNMapsMarker')).toMatchObject([{ coordinate: center }]);
  }
});

test('the map of an iPhone, which has no button of its own for that, leads back to the user', async () => {
  const phone = await openApp({ headless: true, ios: true });
  const map = { center: { latitude: 24.4, longitude: 54.5 }, span: 0.008, showsUser: true, locateLabel: 'My location' };
  await phone.draw('platform/MapView', 'MapView', map);
  await phone.press('My location');
  expect(phone.called('animateToRegion')).toMatchObject([
    [{ latitude: 25, longitude: 55, latitudeDelta: 0.008 }, 1000],
  ]);
});

test('the payment provider is set up by the first sheet, which pays, saves a card, is closed or declines', async () => {
  const phone = await openApp();
  const sheet = (name: string) =>
    phone.run('fixtures/engines', name, { merchant: 'Plendi Ads', clientSecret: 'secret' });
  expect([await sheet('hasSheet'), phone.called('initialiseStripe')]).toEqual([true, []]);
  expect(await sheet('pay')).toBe('paid');
  expect(await sheet('saveCard')).toEqual({ paymentMethodId: 'pm_phone', brand: 'Visa', last4: '4242' });
  expect(phone.called('initPaymentSheet').flat()).toMatchObject([
    { merchantDisplayName: 'Plendi Ads', paymentIntentClientSecret: 'secret' },
    { setupIntentClientSecret: 'secret' },
  ]);
  phone.ask('cardSheet', 'closed');
  expect([await sheet('pay'), await sheet('saveCard')]).toEqual(['closed', 'closed']);
  phone.ask('cardSheet', 'declined');
  await expect(sheet('pay')).rejects.toThrow('Your card was declined.');
  expect(phone.called('initialiseStripe')).toHaveLength(1);
});

test('on an iPhone the way back from a bank’s page ends the payment', async () => {
  const phone = await openApp({ ios: true });
  phone.ask('cardSheet', 'at the bank');
  const paid = phone.run('fixtures/engines', 'pay', { merchant: 'Plendi Ads', clientSecret: 'secret' });
  await expect.poll(() => phone.called('initPaymentSheet')).toHaveLength(1);
  const [{ returnURL }] = phone.called('initPaymentSheet')[0] as [{ returnURL: string }];
  await phone.settle();
  phone.ask('emit', 'url', { url: returnURL });
  expect(await paid).toBe('paid');
});

test.each([
  ['paid', { status: 'Succeeded' }],
  ['paid offline', { status: 'Succeeded' }],
  ['declined', { error: 'Your card was declined.' }],
])('Google Pay: %s', async (outcome, answer) => {
  const phone = await openApp({ headless: true });
  phone.ask('cardSheet', outcome);
  expect(await phone.run('fixtures/engines', 'googlePay', { clientSecret: 'secret', testEnv: true })).toEqual(answer);
});

test('a build without the payment provider has no sheet', async () => {
  const phone = await openApp({ headless: true, without: ['StripeSdk'] });
  expect(await phone.run('fixtures/engines', 'hasSheet')).toBe(false);
});

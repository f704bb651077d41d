import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { currentScreen, freshPhone, openScreen, press, type } from '#tests/app';
import { enterCard } from '#tests/cardSheet';
import { choose, video } from '#tests/media';
import { answerAlert, pressWhenFree, rest, see, tapTwice } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { posts } from '../../../localserver/feed/posts';
import { campaignsOf } from '../../../localserver/pro/campaigns';
import { steps } from './draft';

const { world } = server;
const SUBMIT = '/apis/ads/v2/ads/*';

beforeEach(async () => {
  await freshPhone();
  world.calls.length = 0;
});

async function promote(login?: string) {
  const user = await signIn(login);
  const { _id, caption } = posts(world).all.find(({ author, kind }) => author === user._id && kind === 'Post')!;
  await openScreen('AdsCreateCampaign', { content: { _id, type: 'POST', caption, media: [] } });
  await see('Step 1 of 10');
}

async function goTo(step: (typeof steps)[number]) {
  const now = Number(/\d+/.exec((await see(/^Step \d+ of 10$/)).textContent)![0]);
  const wanted = steps.indexOf(step) + 1;
  for (let at = now; at !== wanted;) {
    if (steps[at - 1] === 'Payment') await see('Advertising balance');
    if (at < wanted) await press('Continue');
    else act(() => navigationRef.goBack());
    at += Math.sign(wanted - now);
    await see(`Step ${at} of 10`);
    await rest();
  }
}

const created = () => world.callsTo('/apis/ads/v2/campaigns', 'POST').length;
const submits = () => world.calls.filter(({ path }) => path.endsWith('/submit'));

test('a kept ad is sent again only while the draft is the same, and two presses send once', async () => {
  await promote();
  await goTo('Estimate');
  // The second tap of a double tap on "Continue" skips no step, and sends nothing.
  await tapTwice('Continue', 'Continue');
  await see('Payment');
  await see('Advertising balance');
  await rest();
  await tapTwice('Continue', 'Submit for review');
  await rest();
  world.answerNext(SUBMIT, { status: 503, body: {}, times: 2 });
  await pressWhenFree('Submit for review');
  expect(await answerAlert('Not submitted')).toContain('Payments are not configured on this server.');
  await pressWhenFree('Submit for review');
  await answerAlert('Still not submitted');
  expect(created()).toBe(1);

  await goTo('Budget');
  await type('Budget', '10');
  await goTo('Review');
  await see('AED 10.00/day');
  const button = await see('Submit for review');
  await pressWhenFree('Submit for review');
  fireEvent.click(button);
  await answerAlert('Sent for review');
  await expect.poll(currentScreen).toBe('AdsManager');
  expect(campaignsOf(world).filter(({ submittedAt }) => submittedAt)).toMatchObject([
    { adSets: [{ dailyBudgetMinor: 1000 }] },
  ]);
  expect(created()).toBe(2);
});

test('after "Add funds" the wizard sends by itself only an ad that it has kept', async () => {
  await promote();
  await goTo('Review');
  world.answerNext('/apis/ads/v2/campaigns/*', { status: 402 });
  await pressWhenFree('Submit for review');
  await answerAlert('Not submitted', 'Add funds');
  await press('AED 25.00');
  await enterCard();
  expect(await answerAlert('Funds added')).not.toContain('Sending');
  act(() => navigationRef.goBack());

  world.answerNext(SUBMIT, { status: 402 });
  await pressWhenFree('Submit for review');
  await answerAlert('Not submitted', 'Add funds');
  await press('AED 25.00');
  await enterCard();
  expect(submits()).toHaveLength(1);
  expect(await answerAlert('Funds added')).toContain('AED 125.00. Sending your campaign for review.');
  await answerAlert('Sent for review');
  expect(submits().map(({ path }) => path)).toEqual([submits()[0].path, submits()[0].path]);
});

test('after a wizard that was left, "Funds added" promises to send nothing', async () => {
  await promote();
  await goTo('Review');
  const refuse = world.hold(SUBMIT, { status: 402 });
  await pressWhenFree('Submit for review');
  act(() => navigationRef.dispatch(StackActions.popToTop()));
  await expect.poll(currentScreen).toBe('HomeDodovu');
  refuse();
  await answerAlert('Not submitted', 'Add funds');
  await press('AED 25.00');
  await enterCard();
  expect(await answerAlert('Funds added')).not.toContain('Sending');
});

test('an upload keeps what was chosen meanwhile, and a refused one keeps the earlier creative', async () => {
  await promote('dune@plendi.example');
  await goTo('Creative');
  await press('Upload a video ad');
  await see('Uploading video...');
  await press('Reel ad');
  await pressWhenFree('Continue');
  expect(await answerAlert('Not yet')).toContain('Please wait for the video upload to finish');
  await choose(video());
  await see('Video uploaded');

  world.answerNext('/apis/ads/v2/media', { status: 413, body: { message: 'Too long' } });
  await pressWhenFree('Upload a video ad');
  await choose(video());
  expect(await answerAlert('Video upload failed')).toContain('Too long');
  await see('Upload a video ad');

  await goTo('Destination');
  await press('A website');
  await type('Website', 'https://dune.example');
  await press('A website');
  world.answerNext('/apis/ads/v2/estimate', { status: 500 });
  await goTo('Estimate');
  await see("Couldn't load this");
  // This account pays afterwards, and has no balance.
  await goTo('Review');
  expect(screen.getByText('Promoting').parentElement!.textContent).toBe('Promoting—');
  await pressWhenFree('Submit for review');
  await answerAlert('Sent for review');
  expect(campaignsOf(world)[0]).toMatchObject({
    adSets: [{ placements: ['REELS'] }],
    ads: [{ creativeType: 'VIDEO', destinationValue: 'https://dune.example' }],
  });
});

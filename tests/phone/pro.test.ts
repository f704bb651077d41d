import { expect, test } from 'vitest';
import { storedSession } from '../../tools/signIn';
import { presentCard, provider } from '../../localserver/core/payments';
import { posts } from '../../localserver/feed/posts';
import { campaignsOf } from '../../localserver/pro/campaigns';
import { openApp, server } from './openApp';

test('a post is promoted, with a top-up by card on the way', async () => {
  const { world } = server;
  const phone = await openApp({ stored: await storedSession(server.url) });
  await phone.see('Home feed');
  await phone.open('AdsManager');
  await phone.press('Create campaign');
  const onTo = async (...steps: number[]) => {
    for (const step of steps) {
      // The button takes no press in its first moment.
      await expect
        .poll(() => phone.press('Continue').then(phone.settle).then(phone.texts), { timeout: 20_000 })
        .toContain(`Step ${step} of 10`);
    }
  };
  await onTo(2);
  await phone.press(
    posts(world).all.find(({ author, kind }) => author === world.people[0]._id && kind !== 'Story')!.caption,
  );
  await onTo(3, 4, 5, 6, 7);
  phone.ask('back');
  await phone.see('Step 6 of 10');
  await phone.press('Total');
  await onTo(7, 8, 9);

  await phone.press('Manage payment and balance');
  await phone.see('Add funds');
  expect(phone.called('initialiseStripe')).toEqual([]);
  // The faked sheet tells the server nothing: the intent is paid here as soon as it exists.
  const { intents } = provider(world);
  intents.push = (intent) => {
    presentCard(intent);
    return Array.prototype.push.call(intents, intent);
  };
  await phone.press('AED 50.00');
  await phone.see('Your advertising balance is now AED 125.00.');
  await phone.press('OK');
  expect(phone.called('initPaymentSheet')).toMatchObject([[{ merchantDisplayName: 'Plendi Ads' }]]);
  phone.ask('back');

  await onTo(10);
  await expect
    .poll(() => phone.press('Submit for review').then(phone.settle).then(phone.texts), { timeout: 20_000 })
    .toContain('Sent for review');
  await phone.press('OK');
  await phone.see('Advertise');
  expect(campaignsOf(world)[0].adSets).toMatchObject([{ lifetimeBudgetMinor: 2000 }]);
});

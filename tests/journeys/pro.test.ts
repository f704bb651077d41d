import { expect, test } from 'vitest';
import { GOOD_CARD } from '../../localserver/core/payments';
import { blankPost } from '../../localserver/feed/model';
import { posts } from '../../localserver/feed/posts';
import { pictureOf } from '../../localserver/feed/seed';
import { campaignsOf } from '../../localserver/pro/campaigns';
import { DOUBLE_TAP } from '../../src/ui/doubleTap';
import { logIn, newDevice, server, shown } from './walk';

test(
  'a post is promoted from an empty balance, met by somebody else, counted, and paused',
  { timeout: 120_000 },
  async () => {
    const { world } = server;
    const author = world.findByLogin('aarav@plendi.example')!._id;
    posts(world).all.unshift({ ...blankPost(author), caption: 'Curry night', media: [pictureOf('shakshuka')] });
    const his = await newDevice();
    /** After it, a press is no second half of a double tap. */
    const rest = () => his.waitForTimeout(DOUBLE_TAP + 50);
    await logIn(his, 'aarav@plendi.example');
    await his.getByLabel('Post options').first().click();
    await shown(his, 'Promote post').first().click();
    for (let step = 1; step <= 8; step += 1) {
      await shown(his, `Step ${step} of 10`).first().waitFor();
      if (step === 3) {
        await shown(his, 'View profile').first().click();
        await his.getByLabel('Headline').fill('Fish curry on Fridays');
      }
      await rest();
      await shown(his, 'Continue').first().click();
    }
    await shown(his, 'Add a payment method').first().click();
    await shown(his, 'AED 25.00').first().click();
    await his.getByLabel('Card number').fill(GOOD_CARD);
    await his.getByLabel('Expiry date').fill('1299');
    await his.getByLabel('Security code').fill('123');
    await shown(his, 'Pay').first().click();
    await shown(his, 'OK').first().click();
    await his.goBack();
    await shown(his, 'Paid with').first().waitFor();
    await shown(his, 'AED 25.00').first().waitFor();
    await rest();
    await shown(his, 'Continue').first().click();
    await rest();
    await shown(his, 'Submit for review').first().click();
    await shown(his, 'OK').first().click();
    const [campaign] = campaignsOf(world);
    // The review is over.
    campaign.submittedAt = 1;

    const hers = await newDevice();
    await logIn(hers, 'mei@plendi.example');
    const button = hers.getByText('View profile', { exact: true }).first();
    await hers.mouse.move(195, 400);
    await expect.poll(async () => (await button.count()) || hers.mouse.wheel(0, 400), { timeout: 30_000 }).toBeTruthy();
    await expect
      .poll(() => button.scrollIntoViewIfNeeded().then(() => campaign.metrics.impressions), { timeout: 30_000 })
      .toBe(1);
    await button.click();
    await expect.poll(() => campaign.metrics.clicks, { timeout: 30_000 }).toBe(1);

    await shown(his, 'Fish curry on Fridays').first().click();
    await shown(his, '100%').first().waitFor();
    await his.goBack();
    await shown(his, 'Pause').first().click();
    await shown(his, 'Paused').first().waitFor();
    await shown(his, 'Billing').first().click();
    await shown(his, 'AED 24.99').first().waitFor();
    expect(campaign.status).toBe('PAUSED');
  },
);

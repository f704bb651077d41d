import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { GOOD_CARD } from '../../localserver/core/payments';
import { blankPost } from '../../localserver/feed/model';
import { posts } from '../../localserver/feed/posts';
import { pictureOf } from '../../localserver/feed/seed';
import { campaignsOf } from '../../localserver/pro/campaigns';
import { logIn, newDevice, server } from './walk';

const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).first();

test(
  'a post is promoted from an empty balance, met by somebody else, counted, and paused',
  { timeout: 120_000 },
  async () => {
    const { world } = server;
    const author = world.findByLogin('aarav@plendi.example')!._id;
    posts(world).all.unshift({ ...blankPost(author), caption: 'Curry night', media: [pictureOf('shakshuka')] });
    const his = await newDevice();
    await logIn(his, 'aarav@plendi.example');
    await his.getByLabel('Post options').first().click();
    await shown(his, 'Promote post').click();
    for (let step = 1; step <= 8; step += 1) {
      await shown(his, `Step ${step} of 10`).waitFor();
      if (step === 3) {
        await shown(his, 'View profile').click();
        await his.getByLabel('Headline').fill('Fish curry on Fridays');
      }
      await shown(his, 'Continue').click();
    }
    await shown(his, 'Add a payment method').click();
    await shown(his, 'AED 25.00').click();
    await his.getByLabel('Card number').fill(GOOD_CARD);
    await his.getByLabel('Expiry date').fill('1299');
    await his.getByLabel('Security code').fill('123');
    await shown(his, 'Pay').click();
    await shown(his, 'OK').click();
    await his.goBack();
    await shown(his, 'Paid with').waitFor();
    await shown(his, 'AED 25.00').waitFor();
    await shown(his, 'Continue').click();
    await shown(his, 'Submit for review').click();
    await shown(his, 'OK').click();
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

    await shown(his, 'Fish curry on Fridays').click();
    await shown(his, '100%').waitFor();
    await his.goBack();
    await shown(his, 'Pause').click();
    await shown(his, 'Paused').waitFor();
    await shown(his, 'Billing').click();
    await shown(his, 'AED 24.99').waitFor();
    expect(campaign.status).toBe('PAUSED');
  },
);

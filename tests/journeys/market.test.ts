import type { Page } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { provider } from '../../localserver/core/payments';
import { adStore } from '../../localserver/market/ads';
import { logIn, newDevice, server, shown } from './walk';

let seller: Page;
let buyer: Page;

beforeAll(async () => {
  [seller, buyer] = await Promise.all([newDevice(), newDevice()]);
  await Promise.all([logIn(seller, 'aarav@plendi.example'), logIn(buyer, 'mei@plendi.example')]);
}, 120_000);

/** The one in the sheet on top, if one is open. */
const top = (page: Page) => page.locator('body, [aria-modal=true]').last();
const labelled = (page: Page, label: string) =>
  top(page).getByLabel(label, { exact: true }).filter({ visible: true }).last();

async function press(page: Page, ...titles: string[]) {
  for (const title of titles)
    await top(page).getByText(title, { exact: true }).filter({ visible: true }).first().click();
}

async function addPhotos(count: number) {
  const [chooser] = await Promise.all([seller.waitForEvent('filechooser'), press(seller, 'Add Picture (Max 5)')]);
  await chooser.setFiles(Array(count).fill('localserver/media/posts/villa.jpg'));
  await seller
    .getByLabel('Remove photo')
    .nth(count - 1)
    .waitFor();
}

const adsTitled = (title: string) => adStore(server.world).filter(({ shortTitle }) => shortTitle === title);
const goesLive = (title: string) =>
  expect.poll(() => adsTitled(title).map(({ status }) => status), { timeout: 30_000 }).toEqual(['live']);

test(
  'a home is posted and paid for; somebody else finds it and writes to its seller',
  { timeout: 150_000 },
  async () => {
    const title = 'Townhouse with a windtower';
    await press(seller, 'Market', 'Property');
    await labelled(seller, 'Create').click();
    await press(seller, 'Sharjah', 'Property for Sale', 'Villas for sale', 'Townhouse', 'Landlord');
    await labelled(seller, 'Enter title').fill(title);
    await addPhotos(5);
    await press(seller, 'Continue');
    await labelled(seller, 'Phone No').fill('0501234567');
    await labelled(seller, 'Price').fill('1850000');
    await press(seller, 'Vacant', 'Change');
    await seller.getByPlaceholder('Search location...').fill('Jumeirah Lake');
    await top(seller)
      .getByText(/^Jumeirah Lake Towers/)
      .click();
    await press(seller, 'Confirm Location', 'Next');
    await shown(seller, 'Standard').waitFor();
    // Two steps back and on again: nothing is asked for twice, and the place stays the one that was chosen.
    await seller.goBack();
    await shown(seller, 'Same Number?').waitFor();
    await seller.goBack();
    await press(seller, 'Continue Editing');
    await shown(seller, 'Same Number?').waitFor();
    expect(adsTitled(title)[0].location).toMatch(/^Jumeirah Lake Towers/);
    await press(seller, 'Next', 'Standard', 'Payment 8.40', 'Google Pay', 'Pay with Google Pay', 'Pay');
    await shown(seller, 'Post Added Successfully').waitFor();
    await goesLive(title);
    expect(adsTitled(title)[0].images).toHaveLength(5);
    expect(provider(server.world).intents.at(-1)).toMatchObject({
      status: 'succeeded',
      charge: { amountMinor: 840, currency: 'AED' },
    });

    await press(buyer, 'Market', 'Property');
    await labelled(buyer, 'Search').click();
    await buyer.getByPlaceholder(/^search by Villa/).fill('windtower');
    await shown(buyer, /^Villas for sale - Townhouse/).click();
    await press(buyer, title);
    await shown(buyer, /^Jumeirah Lake Towers/)
      .first()
      .waitFor();
    await labelled(buyer, 'Message').click();
    await buyer.getByPlaceholder('Type message...').fill('Can I see it on Friday?');
    await labelled(buyer, 'Send').click();
    await top(buyer).getByText('Can I see it on Friday?').and(buyer.locator(':not(textarea)')).waitFor();

    await press(seller, 'Go to Home', 'Property');
    await labelled(seller, 'Chats').click();
    await shown(seller, 'Can I see it on Friday?').waitFor();
  },
);

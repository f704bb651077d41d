import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { liveAds } from '../../localserver/market/ads';
import { button, logIn, newDevice, server, shown } from './walk';

async function inMarket() {
  const page = await newDevice();
  await logIn(page, 'mei@plendi.example');
  await shown(page, 'Market').click();
  return page;
}

async function wheelTo(page: Page, wanted: Locator) {
  await page.mouse.move(195, 500);
  await expect
    .poll(async () => (await wanted.count()) || page.mouse.wheel(0, 500), { timeout: 30_000, interval: 100 })
    .toBeTruthy();
}

const backTo = (page: Page, route: string) => page.goBack().then(() => page.waitForURL(`**/${route}`));

test('a flat is found by the filter, saved, and another one is opened', { timeout: 120_000 }, async () => {
  const flats = liveAds(server.world, 'Property').filter(
    (ad) => ad.city === 'Sharjah' && Number(ad.bedrooms) === 2 && Number(ad.price) <= 10_000,
  );
  expect(flats.length).toBeGreaterThan(10);
  const [first, last] = [flats[0].shortTitle!, flats.at(-1)!.shortTitle!];
  const page = await inMarket();
  await button(page, 'Property').click();
  await button(page, 'Filter').click();
  await page.getByLabel('Search location').fill('shar');
  await shown(page, 'Sharjah').click();
  await button(page.getByRole('group', { name: 'Bedrooms' }), '2').click();
  await button(page, 'Show Results').click();
  await button(page, 'Save').first().click();
  await page.getByRole('img', { name: 'Saved' }).waitFor();
  await wheelTo(page, shown(page, last));
  await shown(page, last).click();
  await expect
    .poll(() => server.world.callsTo('/apis/property/updatepropertyhistory'), { timeout: 20_000 })
    .toHaveLength(1);

  for (const route of ['PropertyforRent', 'MoreFilter', 'PropertyDashboard']) await backTo(page, route);
  await button(page, 'Favorites').click();
  await page.waitForURL('**/PropertyFavouites');
  await shown(page, first).waitFor();
  for (const route of ['PropertyDashboard', 'MarketPlace']) await backTo(page, route);
  await button(page, 'Property').click();
  await button(page, 'See all: Keep Looking').click();
  await page.waitForURL('**/KeeplookingPropertyMore');
  await shown(page, last).waitFor();
});

test('the marketplace leads to the cars, whose second page fails once', { timeout: 120_000 }, async () => {
  const { world } = server;
  const CARS = '/apis/motors/motorsdetails/live';
  const page = await inMarket();
  await button(page, 'See all: Motors').click();

  // From an ad that a search has found, back returns to that search.
  await button(page, 'Search').click();
  await page.getByLabel('What are you looking for?').fill('wrangler');
  await page.getByRole('dialog').getByText('Jeep Wrangler').click();
  await page.waitForURL('**/MotorsDetails');
  await backTo(page, 'Motors');
  await page.getByRole('dialog').getByText('Jeep Wrangler').waitFor();
  await button(page, 'Back').click();

  world.answerNext(CARS, { delay: 1 });
  world.answerNext(CARS, { status: 500 });
  await button(page, 'Used Cars').click();
  await button(page, 'List view').click();
  await wheelTo(page, shown(page, 'Try again'));
  await shown(page, 'Try again').click();
  const [{ query }] = world.callsTo(CARS);
  const used = liveAds(world, 'Motors').filter((ad) => ad.mainCategory === query.Category);
  await wheelTo(page, shown(page, used[10].shortTitle!));
  expect(
    world
      .callsTo(CARS)
      .map((call) => call.query.page)
      .slice(0, 3),
  ).toEqual(['1', '2', '2']);

  // This arrow leads to the hub, above which a list has to draw on as anywhere else.
  await backTo(page, 'Motors');
  await button(page, 'Back').click();
  await button(page, 'Furniture').click();
  await wheelTo(page, button(page, 'See all: Garden'));

  // The browser's Back closes a form that lies over the screen, and only then leaves that.
  await button(page, 'Post Ads').click();
  await shown(page, 'Ads Post').waitFor();
  await page.evaluate(() => history.back());
  await shown(page, 'Ads Post').waitFor({ state: 'hidden' });
  await page.waitForURL('**/FilterFurniture');
  await backTo(page, 'HomeScreen');
});

import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { privateChat } from '../../localserver/messenger/conversations';
import { deliver } from '../../localserver/messenger/messages';
import { logIn, newDevice, server, shown } from './walk';

const person = (name: string) => server.world.findByLogin(`${name}@plendi.example`)!;
const control = (page: Page, label: string) => page.getByLabel(label, { exact: true }).filter({ visible: true });

async function openChat(page: Page, name: string) {
  await page.getByRole('button', { name: /^Messages/ }).click();
  // Until the list is there the name may be one on the timeline, and rows move while the strip above them loads.
  await shown(page, 'New chat').waitFor();
  await expect
    .poll(
      async () => {
        if (page.url().includes('/ChatScreen'))
          await shown(page, person(name).name)
            .click({ timeout: 3000 })
            .catch(() => undefined);
        return page.getByPlaceholder('Type a message').isVisible();
      },
      { interval: 500 },
    )
    .toBe(true);
}

async function write(page: Page, text: string) {
  await page.getByPlaceholder('Type a message').fill(text);
  await control(page, 'Send message').click();
}

async function hold(page: Page, text: string) {
  await shown(page, text).hover();
  await page.mouse.down();
  await page.getByRole('menu').waitFor();
  await page.mouse.up();
}

test('two people chat; what is written without a network arrives later, once', async () => {
  const [hers, his] = [await newDevice(), await newDevice()];
  await Promise.all([logIn(hers), logIn(his, 'aarav@plendi.example')]);
  // The network fails while the store is first opened.
  await hers.context().route(/\/worker-/, (route) => route.abort(), { times: 1 });
  await Promise.all([openChat(hers, 'aarav'), openChat(his, 'layla')]);

  await write(hers, 'Karak at nine?');
  await hold(his, 'Karak at nine?');
  await control(his, 'Reply').click();
  await write(his, 'k');
  await shown(hers, 'k').waitFor();
  await expect.poll(() => shown(hers, 'Karak at nine?').count()).toBe(2);
  await expect.poll(() => control(hers, 'Seen').count()).toBe(2);

  await hers.context().setOffline(true);
  await shown(hers, 'Continue offline').click();
  await write(hers, 'From the metro');
  await control(hers, 'Add attachment').click();
  const [chooser] = await Promise.all([hers.waitForEvent('filechooser'), shown(hers, 'Photos').click()]);
  await chooser.setFiles('localserver/media/people/1.jpg');
  await expect.poll(() => control(hers, 'Sending').count()).toBe(2);
  // The store answers in turn: when the list has been read from it, the photo is in it.
  await control(hers, 'Back').click();
  await shown(hers, person('aarav').name).click();
  await expect.poll(() => control(hers, 'Sending').count()).toBe(2);

  await hers.context().setOffline(false);
  await hers.reload();
  const device = await hers.evaluate(() => localStorage.getItem('device-id'));
  const runOutbox = () =>
    fetch(`${server.url}/test/background`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ device }),
    });
  await expect.poll(async () => (await runOutbox()).status).toBe(200);
  await runOutbox();
  await shown(his, 'From the metro').waitFor();
  await control(his, 'Photo').waitFor();
  const { messages } = privateChat(server.world, person('layla')._id, person('aarav')._id)!;
  expect(messages.slice(-3).map(({ text, messagetype }) => text || messagetype)).toEqual([
    'k',
    'From the metro',
    'image',
  ]);
  expect(server.world.callsTo('/apis/send-message')).toHaveLength(2);
  await Promise.all([hers.context().close(), his.context().close()]);
});

test('a long chat opens with one page, and stays where it is read while older and newer messages come', async () => {
  const { world } = server;
  const path = `/apis/messaging/conversations/${privateChat(world, person('layla')._id, person('dana')._id)!._id}/messages`;
  const page = await newDevice();
  await logIn(page);
  await openChat(page, 'dana');
  await shown(page, /#5000$/).waitFor();
  expect(world.callsTo(path).map(({ query }) => query.page)).toEqual(['1']);

  world.answerNext(path, { status: 500 });
  await page.mouse.move(195, 400);
  const placeOf = async (text: string | RegExp) => (await shown(page, text).boundingBox())!.y;
  const atTop = async () => {
    await page.mouse.wheel(0, -400);
    return (await shown(page, 'Try again').count()) && (await placeOf('Try again')) > 56;
  };
  await expect.poll(atTop).toBe(true);
  const before = await placeOf(/#4975$/);
  await shown(page, 'Try again').click();
  await shown(page, /#4970$/).waitFor();
  const news = deliver(world, person('dana'), person('layla'), { text: 'Are you there?' });
  await expect.poll(() => news.seenBy).toHaveLength(1);
  // The first row may move up to the one that is now above it.
  await expect.poll(async () => Math.abs((await placeOf(/#4975$/)) - before)).toBeLessThan(8);

  await write(page, 'Yes');
  await expect.poll(() => placeOf('Yes')).toBeLessThan(800);
  await shown(page, 'Are you there?').waitFor();
});

test('a list whose first page doesn’t fill the screen loads the next by itself', async () => {
  const page = await newDevice();
  await page.setViewportSize({ width: 390, height: 1100 });
  await logIn(page);
  await page.getByRole('button', { name: /^Messages/ }).click();
  await control(page, 'Groups').last().click();
  await control(page, 'Add New Group').click();
  await expect.poll(() => page.getByRole('checkbox').count()).toBeGreaterThan(10);
});

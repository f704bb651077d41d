import type { Page } from 'playwright-core';
import type { Row } from '../bench';
import { longTalk } from '../../localserver/messenger/seed';
import { startServer } from '../../localserver/server';
import { launchBrowser } from '../browser';
import { buildWeb } from '../web';
import { withPlainApp } from './plainApp';
import { countRedraws, newPhone } from './slowPhone';

const MESSAGES = 1000;
const PARTNER = 'Dana Haidar';

const texts = longTalk()
  .slice(-MESSAGES)
  .map(([, text]) => text)
  .toReversed();

/** Like the chat, it opens as a new screen and begins with 15 rows. */
const plainChat = `
import { useNavigation } from '@react-navigation/native';
const texts = ${JSON.stringify(texts)};
function Screen({ route }) {
  const navigation = useNavigation();
  if (!route.params) return <Text onPress={() => navigation.push('Screen', { open: true })}>${PARTNER}</Text>;
  return (
    <>
      <Text accessibilityLabel="Back" onPress={() => navigation.goBack()}>Back</Text>
      <FlatList inverted initialNumToRender={15} data={texts} keyExtractor={String} renderItem={({ item }) => <Text style={{ padding: 16 }}>{item}</Text>} />
    </>
  );
}
`;

/** Runs in the page: presses, and gives the time until the message before the last is painted. */
async function timeToOpen(row: HTMLElement) {
  const started = performance.now();
  row.click();
  do {
    if (performance.now() - started > 60_000) throw new Error('The chat doesn’t open');
    await new Promise(requestAnimationFrame);
  } while (!document.body.textContent.includes('#4999'));
  // The frame's layout and paint come after its callbacks, and before any other task.
  await (globalThis as any).scheduler.postTask(() => undefined, { priority: 'user-blocking' });
  return performance.now() - started;
}

async function scrollToOldest(page: Page) {
  await page.mouse.move(195, 400);
  const oldestShown = () =>
    Math.min(...[...document.body.textContent.matchAll(/#(\d{4})/g)].map((found) => Number(found[1])));
  while ((await page.evaluate(oldestShown)) > 5010 - MESSAGES) await page.mouse.wheel(0, -700);
}

async function openAndRead(web: string) {
  const server = await startServer({ web });
  const browser = await launchBrowser(['--enable-precise-memory-info']);
  const { page, slowDown, speedUp, heap } = await newPhone(browser, server, { name: 'ChatScreen' });
  const open = () => page.getByText(PARTNER, { exact: true }).last().evaluate(timeToOpen);
  const close = async () => {
    await page.getByLabel('Back', { exact: true }).last().click();
    await page.getByText(/#4999/).waitFor({ state: 'detached' });
  };

  // Reading them once stores them.
  await page.goto(server.url);
  await open();
  await scrollToOldest(page);
  await close();

  // From here on only the store has them.
  server.world.answerNext('/apis/messaging/conversations/*', { status: 503, times: Infinity });
  await slowDown();
  const times: number[] = [];
  // The first round also waits until the last of them are stored.
  for (let round = 0; round < 8; round += 1) {
    // What the last closing left to do isn't part of the opening.
    await page.waitForTimeout(500);
    times.push(await open());
    await close();
  }
  await speedUp();
  await open();
  await scrollToOldest(page);
  const memory = await heap();

  let redraws = 0;
  const composer = page.getByPlaceholder('Type a message');
  if (await composer.count()) {
    server.world.switches.length = 0;
    const counted = await countRedraws(page, ({ grouped, item }) => (grouped === undefined ? undefined : item?.id));
    await page.reload();
    await open();
    await composer.click();
    await page.waitForTimeout(2000);
    const before = await counted();
    await page.keyboard.type('On my way');
    redraws = (await counted()) - before;
  }
  await browser.close();
  await server.close();
  return { time: Math.min(...times), memory, redraws };
}

export async function measureChat(): Promise<Row[]> {
  const plain = await withPlainApp(plainChat, openAndRead);
  const chat = await openAndRead(buildWeb());
  return [
    {
      what: `chat of ${MESSAGES} stored messages, from the press to its first rows on a slow phone`,
      value: `${Math.round(chat.time)} ms`,
      times: chat.time / plain.time,
      aim: 'at most 2',
    },
    {
      what: 'memory after reading them all',
      value: `${Math.round(chat.memory / 1e6)} MB`,
      times: chat.memory / plain.memory,
      aim: 'at most 2',
    },
    { what: 'bubbles drawn anew by typing', value: `${chat.redraws}`, aim: 'none' },
  ];
}

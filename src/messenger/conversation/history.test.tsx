import { beforeEach, expect, test } from 'vitest';
import { privateChat } from '../../../localserver/messenger/conversations';
import { deliver } from '../../../localserver/messenger/messages';
import { backgroundSync } from '../backgroundSync';
import { insertMessage, loadMessages, markReceiptsLocally } from '../store/storedMessages';
import { createChat } from './chat';
import { createHistory, shownOf } from './history';
import { photo } from '#tests/media';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const [layla] = world.people;
const strangers = world.people.slice(11, 19);
let partner: typeof layla;

beforeEach(async () => {
  await signIn();
  partner = strangers.pop()!;
});

const key = () => ({ me: layla._id, partner: partner._id, type: 'private' }) as const;
const onServer = () => privateChat(world, layla._id, partner._id)!.messages;
const numbers = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => `${from + index}`);
const unreachable = () => world.answerNext('/apis/m*', { status: 503, times: Infinity });

/** By turns, as in any talk. */
function write(from: number, to: number) {
  for (const text of numbers(from, to)) {
    const [author, reader] = Number(text) % 2 ? [partner, layla] : [layla, partner];
    deliver(world, author, reader, { text }).deliveredTo.push(reader._id);
  }
}

async function open() {
  const chat = createChat(key());
  const history = createHistory(chat);
  await history.open();
  // The store answers in turn: this is its last word.
  await loadMessages(chat);
  const shown = () => shownOf(chat.state.getState().messages, history.state.getState().since);
  return {
    chat,
    history,
    shown,
    texts: () => shown().map(({ text }) => text),
    async older() {
      history.loadOlder();
      await expect.poll(() => history.state.getState().older).not.toBe('loading');
      return history.state.getState().older;
    },
  };
}

test('no message is missing between the stored ones and the fetched ones, and a failed page is not skipped', async () => {
  write(1, 10);
  await open();
  write(11, 80);
  const { texts, older } = await open();
  expect(texts()).toEqual(numbers(51, 80));
  unreachable();
  expect(await older()).toBe('failed');
  world.switches.length = 0;
  expect([await older(), texts()]).toEqual(['waiting', numbers(21, 80)]);
  expect([await older(), texts()]).toEqual(['ended', numbers(1, 80)]);

  unreachable();
  const offline = await open();
  expect(offline.texts()).toEqual(numbers(61, 80));
  await offline.older();
  expect(offline.texts()).toEqual(numbers(41, 80));

  write(81, 150);
  world.switches.length = 0;
  await offline.history.loadNewest();
  expect(offline.texts()).toEqual(numbers(31, 150));
});

test('after a break the list is whole again, however much was written meanwhile', async () => {
  write(1, 40);
  const { history, texts, older } = await open();
  write(41, 45);
  await history.loadNewest();
  expect(texts()).toEqual(numbers(11, 45));
  write(46, 120);
  await history.loadNewest();
  expect(texts()).toEqual(numbers(91, 120));
  while ((await older()) === 'waiting') expect(texts()).toEqual(numbers(121 - texts().length, 120));
  expect(texts()).toEqual(numbers(1, 120));
});

test('an edit made while an older page is on its way holds', async () => {
  write(1, 40);
  const { chat, history, texts } = await open();
  const [first] = onServer();
  const release = world.hold('/apis/messaging/conversations/*');
  history.loadOlder();
  await expect.poll(() => world.switches).toEqual([]);
  await chat.update(first._id, { text: 'One' });
  release();
  await expect.poll(() => texts()[0]).toBe('One');
  await loadMessages(chat);
  expect(texts()[0]).toBe('One');
});

test('a page of deleted messages doesn’t end the history', async () => {
  write(1, 70);
  for (const message of onServer().slice(5)) message.deleted = true;
  expect((await open()).texts()).toEqual(numbers(1, 5));
});

test('an own photo is drawn from its file on this phone, however far back it was sent', async () => {
  const photos = [{ uri: URL.createObjectURL(photo()), name: 'photo.jpg', type: 'image/jpeg' }];
  await createChat(key()).send({ messagetype: 'image', photos });
  await backgroundSync();
  write(1, 45);
  await open();
  const { shown, older } = await open();
  await older();
  await expect.poll(() => shown()[0]).toMatchObject({ status: 'sent', imageUrl: [expect.stringMatching(/^data:/)] });
});

test('opening any chat deletes what has had its time in all of them', async () => {
  write(1, 3);
  const { chat, shown } = await open();
  const [first, second] = shown();
  await insertMessage({ ...first, expiresAt: new Date().toISOString() });
  await insertMessage({ ...second, expiresAt: '2099-01-01T00:00:00Z' });
  partner = strangers.pop()!;
  await open();
  await expect.poll(async () => (await loadMessages(chat)).map(({ text }) => text)).toEqual(['3', '2']);
});

test('the store takes over edits, deletes and expiry, and keeps its quotes and receipts', async () => {
  write(1, 3);
  const first = await open();
  first.chat.setReplyTo(first.shown()[0]);
  await first.chat.send({ messagetype: 'text', text: 'Answer' });
  await backgroundSync();
  const [edited, deleted, expired, answer] = onServer();
  await open();
  await markReceiptsLocally([answer._id], 'seen');
  await markReceiptsLocally([answer._id], 'delivered');

  Object.assign(edited, { text: 'One', editedAt: new Date().toISOString() });
  deleted.deleted = true;
  expired.expiresAt = new Date().toISOString();
  const left = [
    { text: 'One', editedAt: edited.editedAt },
    { text: 'Answer', mongoId: answer._id, replyTo: edited._id, status: 'seen' },
  ];
  expect((await open()).texts()).toEqual(['One', 'Answer']);
  unreachable();
  expect((await open()).shown()).toMatchObject(left);
});

import { expect, test } from 'vitest';
import { offersFor } from '../actions/offers';
import { searchEmoji } from '../compose/emoji/emoji';
import { defaultSettings, mergeSettings } from '../settings/records';
import type { ChatMessage } from '../store/message';
import { cardIn, placeIn, tickOf } from './content';
import { isGif, loadsByItself } from './gate';

test.each([
  ['pending', 'seen', true, 'pending'],
  ['failed', undefined, true, 'failed'],
  ['sent', undefined, true, 'sent'],
  ['sent', 'delivered', true, 'delivered'],
  ['sent', 'seen', true, 'seen'],
  ['seen', 'seen', false, 'delivered'],
] as const)('%s, with the receipt %s and read receipts %s, shows as %s', (status, receipt, on, tick) => {
  expect(tickOf({ status }, receipt, on)).toBe(tick);
});

test.each([
  ['https://a/1.jpg', 'wifi', { onWifi: true }, true],
  ['https://a/1.jpg', 'wifi', {}, false],
  ['https://a/1.jpg', 'always', {}, true],
  ['https://a/1.jpg', 'always', { ready: false }, false],
  ['https://a/1.jpg', 'never', { onWifi: true }, false],
  ['file:///kept/1.jpg', 'never', {}, true],
  ['https://a/1.GIF?v=2', 'always', {}, false],
  ['file:///kept/1.gif', 'always', {}, false],
] as const)('with GIFs off, %s under "%s" and %j loads by itself: %s', (uri, autoDownload, now, loads) => {
  const settings = mergeSettings(defaultSettings, { storage: { autoDownload }, chats: { autoPlayGifs: false } });
  expect(loadsByItself({ uri, gif: isGif(uri) }, { settings, ready: true, onWifi: false, ...now })).toBe(loads);
});

test('a broken place or card is none', () => {
  const broken = ['', 'here', 'null', '[]', '{"latitude":91,"longitude":0}', '{"latitude":"25","longitude":"55"}'];
  expect(broken.flatMap((json) => placeIn(json) ?? cardIn(json) ?? [])).toEqual([]);
  expect(placeIn('{"latitude":-90,"longitude":180}')).toEqual({ latitude: -90, longitude: 180 });
  expect(cardIn('[{"phone":"999"},{"name":"Second"}]')).toEqual({ name: '', phone: '999' });
});

test.each([
  [{}, 899_999, 'react edit translate'],
  [{}, 900_000, 'react translate'],
  [{ mongoId: null, text: 'Hello' }, 0, ''],
  [{ encrypted: true }, 0, 'react'],
  [{ messagetype: 'image' }, 0, 'react'],
  [{ msgByUserId: 'omar' }, 0, 'react report translate'],
])('the menu of %j, %i ms old, offers "%s"', (more, age, offered) => {
  const createdAt = new Date(0).toISOString();
  const own = {
    id: '1',
    mongoId: 'a'.repeat(24),
    msgByUserId: 'me',
    messagetype: 'text',
    text: 'صباح الخير',
    createdAt,
  };
  const offers = Object.entries(offersFor({ ...own, ...more } as ChatMessage, 'me', age));
  expect(offers.flatMap(([name, on]) => (on ? name : [])).join(' ')).toBe(offered);
});

test.each([
  ['Red hea', '❤️'],
  ['امارات', '🇦🇪'],
  ['दिल', '❤️'],
])('"%s" finds %s', (query, emoji) => {
  expect(searchEmoji(query)).toContain(emoji);
});

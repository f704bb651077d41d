import * as v from 'valibot';
import { expect, test } from 'vitest';
import { Conversation } from '../store/conversation';
import { narrow, newestFirst, timeOf } from './conversationRules';

const rows = [
  { _id: 'nameless', type: 'group' },
  { _id: 'omar', partner: { _id: 'o', name: 'Omar' }, unseenMsg: 2, updatedAt: '2026-01-01T12:00:00+04:00' },
  { _id: 'market', type: 'group', group: { _id: 'm', groupName: 'Market day' }, updatedAt: '2026-01-01T09:00:00Z' },
].map((row) => v.parse(Conversation, row));

test.for([
  ['', 'All', ['market', 'omar', 'nameless']],
  ['MAR', 'All', ['market', 'omar']],
  ['mar', 'Groups', ['market']],
  ['', 'Unread', ['omar']],
  ['day', 'Unread', []],
] as const)('"%s" among %s', ([search, category, found]) => {
  expect(narrow(newestFirst(rows), search, category).map(({ _id }) => _id)).toEqual(found);
});

test('a time is an hour until midnight, and a date from then on', () => {
  const sent = new Date(2026, 0, 1, 14, 5);
  const at = (day: number, hour: number) => timeOf(sent.toISOString(), +new Date(2026, 0, day, hour));
  expect([at(1, 23), at(2, 0), timeOf(undefined, 0), timeOf('soon', 0)]).toEqual([
    '02:05 PM',
    sent.toLocaleDateString(),
    '',
    '',
  ]);
});

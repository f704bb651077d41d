import { expect, test } from 'vitest';
import * as v from 'valibot';
import { AppNotification } from '#/core/notifications/records';
import { renewRows } from './renewRows';

test('what arrives comes on top of the rows that are held, and takes the place of those it stands for', () => {
  const row = (_id: string, ids?: string[]) => v.parse(AppNotification, { _id, ids });
  const held = [row('d'), row('c'), row('b'), row('a')];
  const renewed = (...first: AppNotification[]) => renewRows(first, held)?.map(({ _id }) => _id);
  expect(renewed(row('e', ['e', 'b']), row('d'))).toEqual(['e', 'd', 'c', 'a']);
  // Between these and the rows held there may be others.
  expect(renewed(row('g'), row('f'))).toBeUndefined();
});

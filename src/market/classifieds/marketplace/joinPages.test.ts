import { expect, test } from 'vitest';
import { joinPages } from './joinPages';

const group = (_id: string, ...ads: string[]) => ({ _id, properties: ads.map((ad) => ({ _id: ad })) });

test.each([
  ['a new ad', [group('Motors', 'b')], 3],
  ['a new group', [group('Property')], 3],
  ['the same again', [group('Motors', 'a')], undefined],
  ['nothing', [], undefined],
])('a page with %s', (_, rows, next) => {
  const joined = joinPages({ rows, next: 3 }, [group('Motors', 'a')]);
  expect(joined.next).toBe(next);
  expect(joined.rows[0].properties[0]._id).toBe('a');
});

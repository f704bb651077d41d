import { expect, test } from 'vitest';
import { joinGroups } from './joinGroups';

/** "a:1,2*" is the group "a" with the ads 1 and 2, the latter in a newer copy. */
const groups = (text: string) =>
  text.split(' ').map((group) => ({
    _id: group[0],
    properties: group
      .slice(2)
      .split(',')
      .map((copy) => ({ _id: copy[0], copy })),
  }));

test.each([
  ['a new group goes below the others', 'a:1', 'b:2', 'a:1 b:2'],
  ['a group that comes again keeps its place', 'a:1 b:2', 'c:3 a:4', 'a:1,4 b:2 c:3'],
  ['an ad that comes again is replaced where it stands', 'a:1,2', 'a:3,1*', 'a:1*,2,3'],
  ['a group that comes twice in one page', 'a:1', 'b:2 b:3', 'a:1 b:2,3'],
])('%s', (_, held, more, joined) => {
  expect(joinGroups(groups(held), groups(more))).toEqual(groups(joined));
});

import { expect, test } from 'vitest';
import { memberActions } from './rights';

test.each([
  [
    'owner',
    [
      '',
      'transfer moderator member remove block',
      'transfer admin member remove block',
      'transfer admin moderator remove block',
    ],
  ],
  ['admin', ['', '', 'member remove block', 'moderator remove block']],
  ['moderator', ['', '', '', 'remove']],
  ['member', ['', '', '', '']],
  [undefined, ['', '', '', '']],
] as const)('what a viewer who is %s may do with an owner, an admin, a moderator and a member', (myRole, expected) => {
  const roles = ['owner', 'admin', 'moderator', 'member'] as const;
  expect(roles.map((role) => memberActions(myRole, role).join(' '))).toEqual(expected);
});

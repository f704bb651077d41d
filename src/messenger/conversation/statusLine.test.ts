import { expect, test } from 'vitest';
import { membersLine, presenceLine } from './statusLine';

const now = Date.parse('2026-03-10T12:00:00Z');
const ago = (minutes: number) => new Date(now - minutes * 60_000).toISOString();

test.each([
  [{ presenceVisible: false }, true, ''],
  [{ lastSeen: ago(600) }, true, 'Online'],
  [{ lastSeen: ago(-5) }, false, 'Last seen just now'],
  [{ lastSeen: ago(59) }, false, 'Last seen 59 min ago'],
  [{ lastSeen: ago(60) }, false, 'Last seen 1 h ago'],
  [{ lastSeen: ago(1440) }, false, `Last seen ${new Date(ago(1440)).toLocaleDateString()}`],
  [{}, false, 'Offline'],
])('the line under the name for %j', (fields, online, line) => {
  const profile = { name: '', image: '', bio: '', online: false, presenceVisible: true, ...fields };
  expect(presenceLine(profile, online, now)).toBe(line);
});

test('the line under a group’s name', () =>
  expect([undefined, 1, 5].map(membersLine)).toEqual(['', '1 member', '5 members']));

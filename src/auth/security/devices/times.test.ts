import { expect, test } from 'vitest';
import { ago } from './times';

const now = Date.parse('2026-03-10T12:00:00Z');

test.each([
  [-60, 'Active now'],
  [89, 'Active now'],
  [90, 'Active 2 min ago'],
  [3599, 'Active 60 min ago'],
  [3600, 'Active 1 h ago'],
  [86399, 'Active 24 h ago'],
])('%s seconds ago is "%s"', (seconds, text) =>
  expect(ago(new Date(now - seconds * 1000).toISOString(), now)).toBe(text),
);

test('a date that can’t be read says nothing', () => expect(ago('soon', now)).toBe(''));

import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { keysOf, stateOfReply } from './matching';
import { sha256 } from './sha256';

// 55, 56 and 64 bytes are where the padding needs a block of its own, or just doesn't.
test.each(['', 'abc', 'رقم 📞', ...[55, 56, 64, 200].map((bytes) => 'x'.repeat(bytes))])('the digest of "%s"', (text) =>
  expect(sha256(text)).toBe(createHash('sha256').update(text).digest('hex')),
);

test.each([
  [['+971 50 123 4567', '(050) 123-4567'], ['501234567']],
  [['123456', '1234567'], ['1234567']],
  [['٠٥٠١٢٣٤٥٦٧', ''], []],
])('%j is matched by %j', (numbers, keys) => expect(keysOf([{ numbers }])).toEqual(keys));

test.each([
  [{ status: 'following', message: 'No request needed' }, 'following'],
  [{ status: '', message: 'Request sent' }, 'requested'],
  [{}, 'following'],
])('the reply %j means %s', (reply, state) => expect(stateOfReply(reply)).toBe(state));

import { expect, test } from 'vitest';
import * as v from 'valibot';
import { AppNotification } from '#/core/notifications/records';
import { describe, noticeFor } from './kinds';
import { timeAgo } from './timeAgo';

const notification = (sent: object) => v.parse(AppNotification, { _id: 'n', ...sent });

test.each([
  [{ type: 'like' }, 'liked your post.'],
  [{ type: 'like', reactionType: 'like', others: 1 }, 'and 1 other liked your post.'],
  [{ type: 'like', reactionType: 'love', others: 2 }, 'and 2 others reacted to your post.'],
  [{ type: 'comment', preview: 'Nice' }, 'commented: "Nice"'],
  [{ type: 'group_invite', preview: 'Runners' }, 'invited you to join Runners.'],
  [{ type: 'group_invite' }, 'invited you to a group.'],
  [{ type: 'something_new' }, 'sent you a notification.'],
])('%j reads "%s"', (sent, text) => {
  expect(describe(notification(sent)).replace(/[\u2068\u2069]/g, '')).toBe(text);
});

test.each([
  [{ type: 'login_alert', actor: 'omar' }, 'New sign-in to your account'],
  [{ type: 'something_new', actor: { _id: 'me' } }, 'Account update'],
  [{ type: 'something_new', actor: 'me' }, 'Account update'],
  [{ type: 'something_new', actor: 'omar' }, undefined],
])('%j is a system notice called "%s"', (sent, title) => {
  expect(noticeFor(notification(sent), 'me')?.title).toBe(title);
});

const HOUR = 3600;

test.each([
  [-5, 'just now'],
  [59, 'just now'],
  [60, '1 min ago'],
  [HOUR, '1 hour ago'],
  [24 * HOUR - 1, '23 hours ago'],
  [24 * HOUR, 'yesterday'],
  [48 * HOUR, '2 days ago'],
  [7 * 24 * HOUR - 1, '6 days ago'],
  [7 * 24 * HOUR, '3 Mar 2026'],
])('%i seconds ago is "%s"', (seconds, text) => {
  const now = new Date('2026-03-10T12:00:00').getTime();
  expect(timeAgo(new Date(now - seconds * 1000).toISOString(), now)).toBe(text);
});

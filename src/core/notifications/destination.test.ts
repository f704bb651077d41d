import { expect, test } from 'vitest';
import { ringTimeLeft } from './display';
import { notificationDestination } from './destination';
import { readLiveLink } from './liveLink';
import { eventOf, type PushData } from './records';

const omar = { actorId: 'omar', actorName: 'Omar', actorImage: 'o.jpg' };
const partner = { _id: 'omar', name: 'Omar', image: 'o.jpg' };
const chat = { me: 'me', partner: 'omar', type: 'private', userinfo: { _id: 'omar', type: 'private', partner } };

test.each<[PushData, string, object?]>([
  [{ type: 'message', ...omar }, 'ChatDetails', chat],
  [
    { type: 'message', ...omar, groupId: 'g' },
    'ChatDetails',
    { me: 'me', partner: 'g', type: 'group', userinfo: { _id: 'g', type: 'group', group: { _id: 'g' } } },
  ],
  [{ type: 'call_missed', ...omar }, 'ChatDetails', chat],
  [{ type: 'message' }, 'NotificationPage'],
  [{ type: 'follow', ...omar }, 'UserProfile', { userid: 'omar', name: 'Omar', image: 'o.jpg' }],
  [{ type: 'subscription', ...omar }, 'UserProfile', { userid: 'omar', name: 'Omar', image: 'o.jpg' }],
  [{ type: 'follow' }, 'NotificationPage'],
  [{ type: 'login_alert', ...omar }, 'LoginActivity'],
  [{ type: 'live_started', ...omar, streamId: 's' }, 'ListofLive'],
  [{ type: 'campaign_billing_hold' }, 'AdsBilling'],
  [{ type: 'payment_failed' }, 'AdsBilling'],
  [{ type: 'campaign_started' }, 'AdsManager'],
  [{ type: 'budget_warning' }, 'AdsManager'],
  [{ type: 'ad_rejected', postId: 'p' }, 'AdsManager'],
  [{ type: 'group_request', ...omar, groupId: 'g' }, 'GroupAdmin', { groupId: 'g' }],
  [{ type: 'group_event', groupId: 'g' }, 'GroupScreen', { groupId: 'g', tab: 'events' }],
  [{ type: 'group_post', groupId: 'g', postId: 'p' }, 'GroupScreen', { groupId: 'g' }],
  [{ type: 'group_event', postId: 'p' }, 'PostDetail', { postId: 'p' }],
  [{ type: 'comment', ...omar, postId: 'p', commentId: 'c' }, 'PostDetail', { postId: 'p', commentId: 'c' }],
  [{ type: 'story_view', ...omar, postId: 'p' }, 'PostDetail', { postId: 'p' }],
  [{ type: 'live_link', streamId: 's' }, 'NotificationPage'],
  [{ type: 'something_new' }, 'NotificationPage'],
])('%j opens %s', (push, name, params) => {
  expect(notificationDestination(eventOf(push), 'me')).toEqual(params ? { name, params } : { name });
});

const id = '0123456789abcdef01234567';

test.each([
  [`plendisocial://live/${id}`, id],
  [`PLENDISOCIAL://live/${id.toUpperCase()}?from=chat`, id.toUpperCase()],
  [`https://plendi.example/live/?s=${id}`, id],
  [`https://www.plendi.example/live?ref=a&s=${id}&x=1`, id],
  [`plendisocial://live/${id.slice(1)}`, undefined],
  [`https://plendi.example/live/?t=${id}`, undefined],
  [`https://plendi.example/live/?ids=${id}`, undefined],
  [`https://elsewhere.example/?to=plendi.example/live/?s=${id}`, undefined],
])('the link %s', (address, streamId) => {
  expect(readLiveLink(address)?.streamId).toBe(streamId);
});

test.each<[PushData, number]>([
  [{}, 45_000],
  [{ ringTimeoutMs: '0', sentAt: 'soon' }, 45_000],
  [{ ringTimeoutMs: '30000', sentAt: '990000' }, 20_000],
  [{ sentAt: '958000' }, 3_000],
  [{ sentAt: '957999' }, 0],
  [{ sentAt: '1001000' }, 46_000],
])('a call of %j rings for %i ms', (push, left) => {
  expect(ringTimeLeft(push, 1_000_000)).toBe(left);
});

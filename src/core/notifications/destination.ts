import type { RouteName } from '#/core/navigation/route';
import type { NotificationEvent } from './records';

type Routes = Pick<ReactNavigation.RootParamList, keyof ReactNavigation.RootParamList>;
export type Destination = { [Name in RouteName]: { name: Name; params?: Routes[Name] } }[RouteName];

/** The screen that shows what happened. `me` is the signed-in user's id. */
export function notificationDestination(
  { type, actor, postId, commentId, groupId }: NotificationEvent,
  me: string,
): Destination {
  if (type === 'message' && groupId) {
    return {
      name: 'ChatDetails',
      params: {
        me,
        partner: groupId,
        type: 'group',
        userinfo: { _id: groupId, type: 'group', group: { _id: groupId } },
      },
    };
  }
  if (actor?._id) {
    if (['message', 'call_incoming', 'call_missed'].includes(type)) {
      return {
        name: 'ChatDetails',
        params: {
          me,
          partner: actor._id,
          type: 'private',
          userinfo: { _id: actor._id, type: 'private', partner: actor },
        },
      };
    }
    if (['follow', 'subscription'].includes(type)) {
      return { name: 'UserProfile', params: { userid: actor._id, name: actor.name, image: actor.image } };
    }
  }
  if (type === 'login_alert') return { name: 'LoginActivity' };
  if (['live_started', 'live_watch_invite'].includes(type)) return { name: 'ListofLive' };
  if (['payment_succeeded', 'payment_failed', 'campaign_billing_hold'].includes(type)) return { name: 'AdsBilling' };
  if (/^(ad|campaign|budget)_/.test(type)) return { name: 'AdsManager' };
  if (groupId && type.startsWith('group_')) {
    if (type === 'group_request') return { name: 'GroupAdmin', params: { groupId } };
    return { name: 'GroupScreen', params: type === 'group_event' ? { groupId, tab: 'events' } : { groupId } };
  }
  if (postId) return { name: 'PostDetail', params: commentId ? { postId, commentId } : { postId } };
  return { name: 'NotificationPage' };
}

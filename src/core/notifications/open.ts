import { CommonActions, StackActions } from '@react-navigation/native';
import * as v from 'valibot';
import { navigationRef } from '#/core/navigation/navigationRef';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { HttpError, isDropped } from '#/core/net/http';
import { flag, number, text } from '#/core/net/schemas';
import { mayTakeEngine } from '#/core/onAir';
import { reloadScreen } from '#/core/query';
import { alert } from '#/core/tell';
import { secureScreen } from '#/platform/secureScreen';
import { type Destination, notificationDestination } from './destination';
import type { NotificationEvent } from './records';
import { backToCall, fetchActiveCall, openCall } from './ringingCall';

const Stream = v.object({
  _id: v.string(),
  status: text,
  iAmBanned: flag,
  isHost: flag,
  channelName: text,
  title: text,
  thumbnail: text,
  host: v.optional(v.unknown()),
  giftCoins: number,
  viewers: number,
});

const Story = v.looseObject({
  expiresAt: v.nullish(v.union([v.string(), v.number()])),
  userInfo: v.optional(v.unknown()),
  username: v.optional(v.unknown()),
});

/**
 * Shows a screen on top of where the user is. That may be one of the same kind, for somebody or something else: it stays
 * underneath, with whatever was being written there.
 */
function show({ name, params }: Destination) {
  const top = navigationRef.getCurrentRoute();
  const there = (top?.params ?? {}) as Record<string, unknown>;
  const open =
    top?.name === name &&
    Object.entries(params ?? {}).every(([key, value]) => typeof value !== 'string' || there[key] === value);
  navigationRef.dispatch(open ? CommonActions.navigate(name, params) : StackActions.push(name, params));
  // It was there already, and may have loaded before what it is opened for had happened.
  if (top && navigationRef.getCurrentRoute()?.key === top.key) void reloadScreen(top.key);
}

/** Nothing is opened for somebody who has signed out meanwhile. */
function stopIfDropped(error: unknown) {
  if (isDropped(error)) throw error;
}

/** Joins a live broadcast, or says why not. False when the server can't tell. */
export async function openLiveStream(streamId: string, me: string, signal?: AbortSignal) {
  if (!streamId) return false;
  let stream: v.InferOutput<typeof Stream>;
  try {
    const { data } = await apiClient.get(apiPath`/apis/live/streams/${streamId}`, { signal });
    stream = v.parse(v.object({ stream: Stream }), data).stream;
  } catch (error) {
    stopIfDropped(error);
    if (!(error instanceof HttpError) || error.status !== 404) return false;
    alert('Live ended', 'This broadcast is no longer available.');
    return true;
  }
  const { _id, status, channelName, title, thumbnail, host, giftCoins, viewers } = stream;
  if (status !== 'live') alert('Live ended', 'This broadcast has finished.');
  else if (stream.iAmBanned) alert('Not available', 'You cannot join this live.');
  else if (stream.isHost) alert('This is your live', 'You are the host of this broadcast.');
  else {
    const hosterinfo = {
      _id,
      channelName,
      title,
      thumbnail,
      status,
      hoster: host,
      coins: giftCoins,
      viewers_count: viewers,
    };
    show({ name: 'InteractiveRoom', params: { channelName, userid: me, hosterinfo } });
  }
  return true;
}

/** Shows the call that rings. False when it rings no more. */
async function openIncomingCall(
  { actor, callId: pressed }: NotificationEvent,
  autoAnswer: boolean,
  signal?: AbortSignal,
) {
  const open = openCall();
  if (open && (!autoAnswer || !pressed || pressed === open.callId))
    return backToCall(autoAnswer ? { autoAnswer } : undefined);
  // "Answer" means the new call, not the one that is on.
  if (open && !(await mayTakeEngine())) return true;
  const call = await fetchActiveCall(signal).catch(stopIfDropped);
  if (call?.status !== 'ringing' || (actor?._id && actor._id !== call.caller?._id)) {
    secureScreen.showOverLock(false);
    return false;
  }
  const { _id: callId, channelName, kind, caller } = call;
  const peer = { _id: caller?._id ?? '', name: caller?.name || actor?.name || '', image: caller?.image ?? '' };
  // A phone may name a press from an earlier call again.
  const answers = autoAnswer && (!pressed || pressed === callId);
  show({ name: 'CallScreen', params: { callId, channelName, kind, peer, incoming: true, autoAnswer: answers } });
  return true;
}

async function openStory(postId: string, actor: NotificationEvent['actor'], signal?: AbortSignal) {
  try {
    const { data } = await apiClient.get(apiPath`/apis/postreel/post/${postId}`, { signal });
    const { post } = v.parse(v.object({ post: v.nullish(Story) }), data);
    if (!post || (post.expiresAt && new Date(post.expiresAt).getTime() <= Date.now())) {
      return alert('Story unavailable', 'This story has expired or was removed.');
    }
    // On top of another story, too: that one goes on where it was.
    navigationRef.dispatch(
      StackActions.push('StoryViewer', { itemdata: [post], author: post.userInfo ?? post.username ?? actor }),
    );
  } catch (error) {
    stopIfDropped(error);
    alert('Story unavailable', 'This story may have expired or been removed.');
  }
}

interface Opening {
  /** Takes the call that rings. */
  answer?: boolean;
  /** Calls it off while the server is still being asked. */
  signal?: AbortSignal;
}

/** Opens what a notification is about. `me` is the signed-in user's id. */
export async function openNotification(event: NotificationEvent, me: string, { answer, signal }: Opening = {}) {
  const { type, streamId, actor, postId } = event;
  if (['live_started', 'live_watch_invite', 'live_link'].includes(type) && (await openLiveStream(streamId, me, signal)))
    return;
  if (type === 'call_incoming' && (await openIncomingCall(event, !!answer, signal))) return;
  if (type === 'call_ongoing') return void backToCall();
  const destination = notificationDestination(event, me);
  if (['story_view', 'mention_story', 'story_response'].includes(type) && destination.name === 'PostDetail')
    return openStory(postId, actor, signal);
  show(destination);
}

import { CommonActions, StackActions } from '@react-navigation/native';
import * as v from 'valibot';
import { create } from 'zustand';
import { asksToLeave } from '#/core/navigation/leaveQuestions';
import { isOpen, navigationRef } from '#/core/navigation/navigationRef';
import { apiClient } from '#/core/net/apiClient';
import { text } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import { localNotifications } from '#/platform/localNotifications';
import { secureScreen } from '#/platform/secureScreen';
import { cancelCallNotification, ringTimeLeft } from './display';
import { type PushData, readActor, readPush } from './records';

const NoCall = v.object({ active: v.literal(false) });

const Active = v.object({
  active: v.literal(true),
  call: v.object({
    _id: v.string(),
    status: text,
    caller: v.pipe(v.unknown(), v.transform(readActor)),
    channelName: text,
    kind: v.fallback(v.picklist(['audio', 'video']), 'audio'),
  }),
});

/**
 * The ids of calls that need no ring here any more: answered or ended on this phone, or cancelled by a push. A push may come
 * late, and the connection may not have told a call's screen.
 */
export const useSettledCalls = create<string[]>(() => []);

export const settleCall = (callId: string) => useSettledCalls.setState((settled) => [...settled, callId], true);
export const isSettled = (callId = '') => useSettledCalls.getState().includes(callId);

/** A call was declined on its notification, is over, or was answered on another device. The one that is on stays in sight. */
export async function stopRinging({ callId = '' }: PushData) {
  settleCall(callId);
  if (!isOpen('CallScreen')) secureScreen.showOverLock(false);
  await cancelCallNotification(callId);
}

/** The user's call, as the server knows it: ringing, or answered somewhere. None only where it says so. */
export async function fetchActiveCall(signal?: AbortSignal) {
  const { data } = await apiClient.get('/apis/messaging/calls/active', { signal });
  return v.is(NoCall, data) ? undefined : v.parse(Active, data).call;
}

/**
 * The first of these calls that rings, with its time by the phone's clock: where that is fast, only the server knows that
 * it isn't over.
 */
export async function stillRinging(...received: PushData[]): Promise<PushData | undefined> {
  const pushes = received.filter(({ callId }) => !isSettled(callId));
  const inTime = pushes.find((push) => ringTimeLeft(push));
  if (inTime || !pushes.length) return inTime;
  const call = await fetchActiveCall().catch(() => undefined);
  const push = pushes.find(({ callId }) => callId === call?._id);
  return push && call?.status === 'ringing' ? { ...push, sentAt: String(Date.now()) } : undefined;
}

/** What the phone's own list rings for. An iPhone keeps there what has rung out: that goes. */
export async function ringingCall() {
  const shown = (await localNotifications.shown()).map(readPush).filter(({ type }) => type === 'call_incoming');
  const ringing = await stillRinging(...shown);
  for (const push of shown)
    if (push.callId !== ringing?.callId && !ringTimeLeft(push)) void cancelCallNotification(push.callId);
  return ringing;
}

/** Ends when no call rings or is open: a question of the phone's would lie over it. */
export async function untilNoCall() {
  while (isOpen('CallScreen') || (await ringingCall())) await new Promise((again) => setTimeout(again, 1000));
}

/** What the call that is on the screen, or covered, was opened with. */
export const openCall = () =>
  navigationRef.getRootState()?.routes.findLast(({ name }) => name === 'CallScreen')?.params as
    { callId: string; peer?: { _id?: string } } | undefined;

/** Leads back to the open call from whatever covers it. False without one. */
export function backToCall(answer?: { autoAnswer: true }) {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  const open = routes.findLastIndex(({ name }) => name === 'CallScreen');
  if (open < 0) return false;
  // A call that rings doesn't wait for an answer to another question.
  if (answer || !asksToLeave(routes.slice(open + 1)))
    navigationRef.dispatch(StackActions.popTo('CallScreen', answer, { merge: true }));
  return true;
}

/** Shows the call that a push or the app's own notification rings for. */
export function showCallScreen(data?: PushData) {
  if (!data || !navigationRef.isReady() || isOpen('CallScreen')) return;
  const { callId, channelName, kind = 'audio', actorId, actorName, actorImage } = data;
  const peer = { _id: actorId, name: actorName, image: actorImage };
  navigationRef.dispatch(CommonActions.navigate('CallScreen', { callId, channelName, kind, peer, incoming: true }));
}

/** A call has left the screen. Shows one that it kept out, if that still rings. */
export async function showWaitingCall() {
  const call = await fetchActiveCall().catch(() => undefined);
  if (call?.status !== 'ringing' || isSettled(call._id) || call.caller?._id === (await currentUserId())) return;
  const { _id: callId, channelName, kind, caller } = call;
  showCallScreen({
    callId,
    channelName,
    kind,
    actorId: caller?._id,
    actorName: caller?.name,
    actorImage: caller?.image,
  });
}

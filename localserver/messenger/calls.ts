import { push } from '../core/push';
import { newId, type Person, roomState, type Session, type World } from '../core/world';
import { notify } from '../shell/notifications';
import { chatPreview, settingsOf } from './settings';

export interface ServerCall {
  _id: string;
  callerId: string;
  calleeId: string;
  channelName: string;
  kind: 'audio' | 'video';
  status: 'ringing' | 'active' | 'declined' | 'missed' | 'ended';
}

const RING_TIME = 45_000;

export const calls = roomState((): ServerCall[] => []);

export const isOpen = ({ status }: ServerCall) => status === 'ringing' || status === 'active';

const wantsNotice = (world: World, userId: string) => settingsOf(world, userId).notifications.calls;

/** Rings at somebody, over the open connections and as a push, until it is answered or the ring time is over. */
export function ring(world: World, from: Person, to: Person, kind: ServerCall['kind']) {
  const call: ServerCall = {
    _id: newId(),
    callerId: from._id,
    calleeId: to._id,
    channelName: `call-${newId()}`,
    kind,
    status: 'ringing',
  };
  calls(world).push(call);
  const { _id: callId, channelName } = call;
  const caller = chatPreview(world, from, to._id);
  world.tell(to._id, 'incomingCall', { callId, channelName, kind, from: caller });
  if (wantsNotice(world, to._id)) {
    push(world, to._id, {
      type: 'call_incoming',
      callId,
      channelName,
      kind,
      actorId: caller._id,
      actorName: caller.name,
      actorImage: caller.image,
      sentAt: Date.now(),
      ringTimeoutMs: RING_TIME,
    });
  }
  setTimeout(() => {
    if (call.status === 'ringing') endCall(world, call, 'missed');
  }, RING_TIME).unref();
  return call;
}

/** The callee has picked up on one device: the others stop ringing. */
export function answerCall(world: World, call: ServerCall, device: Session) {
  const callId = call._id;
  call.status = 'active';
  world.tell(call.callerId, 'callAnswered', { callId });
  for (const { session, send } of world.connections)
    if (session.userId === call.calleeId && session !== device) send('callEnded', { callId, status: 'answered' });
  push(world, call.calleeId, { type: 'call_cancel', callId }, (session) => session !== device);
}

/** `by` is who hung up; nobody when the ring time is over. */
export function endCall(world: World, call: ServerCall, status: 'declined' | 'missed' | 'ended', by?: Person) {
  const { _id: callId, callerId, calleeId } = call;
  const rang = call.status === 'ringing';
  call.status = status;
  const event = status === 'missed' ? 'callMissed' : 'callEnded';
  for (const userId of [callerId, calleeId]) world.tell(userId, event, { callId, status });
  if (!rang) return;
  push(world, calleeId, { type: 'call_cancel', callId });
  if (by?._id !== calleeId && wantsNotice(world, calleeId))
    notify(world, calleeId, { type: 'call_missed', actorId: callerId });
}

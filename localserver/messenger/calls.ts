import { push } from '../core/push';
import { newId, type Person, roomState, userPreview, type World } from '../core/world';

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
  world.tell(to._id, 'incomingCall', { callId, channelName, kind, from: userPreview(from) });
  push(world, to._id, {
    type: 'call_incoming',
    callId,
    channelName,
    kind,
    actorId: from._id,
    actorName: from.name,
    actorImage: from.image,
    sentAt: Date.now(),
    ringTimeoutMs: RING_TIME,
  });
  setTimeout(() => {
    if (call.status === 'ringing') stopRinging(world, call, 'missed');
  }, RING_TIME).unref();
  return call;
}

export function stopRinging(world: World, call: ServerCall, status: ServerCall['status']) {
  call.status = status;
  const event = status === 'missed' ? 'callMissed' : 'callEnded';
  for (const userId of [call.callerId, call.calleeId]) world.tell(userId, event, { callId: call._id, status });
  push(world, call.calleeId, { type: 'call_cancel', callId: call._id });
}

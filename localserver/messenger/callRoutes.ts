import * as v from 'valibot';
import { id, optional, withInput } from '../core/input';
import { asMyself, refuse, type Routes, type SignedCall } from '../core/request';
import { rtcToken } from '../core/rtc';
import type { World } from '../core/world';
import { answerCall, calls, endCall, isOpen, ring, type ServerCall } from './calls';
import { chatPreview, permits } from './settings';

const [CALLER, CALLEE] = [1, 2];

/** The app joins with the app id that it was built with. */
const admission = (world: World, call: ServerCall, uid: number) => ({
  call,
  uid,
  token: rtcToken(world, call.channelName, uid),
});

const callsOf = ({ world, me }: SignedCall) =>
  calls(world).filter(({ callerId, calleeId }) => callerId === me._id || calleeId === me._id);

const ownCall = (request: SignedCall) =>
  callsOf(request).find(({ _id }) => _id === request.params.id) ?? refuse(404, 'This call is over');

function callForMe(request: SignedCall) {
  const call = ownCall(request);
  return call.calleeId === request.me._id ? call : refuse(403, 'This call is for somebody else');
}

export const routes: Routes = asMyself({
  'POST /apis/messaging/calls': withInput(
    { to: id, kind: v.picklist(['audio', 'video'], 'Choose a voice or a video call'), conversationId: optional(id) },
    ({ world, me, input }) => {
      const to = world.person(input.to);
      if (!to || to.hidden) return refuse(404, 'This account does not exist');
      if (to === me) refuse(400, "You can't call yourself.");
      if (!permits(world, to._id, me._id, 'calls')) refuse(403, "This person doesn't take calls from you.");
      return admission(world, ring(world, me, to, input.kind), CALLER);
    },
  ),

  'GET /apis/messaging/calls/active': (request) => {
    const { world, me } = request;
    const call = callsOf(request).findLast(isOpen);
    const caller = world.person(call?.callerId);
    return call && caller
      ? { active: true, call: { ...call, caller: chatPreview(world, caller, me._id) } }
      : { active: false };
  },

  'POST /apis/messaging/calls/:id/answer': (request) => {
    const call = callForMe(request);
    if (call.status !== 'ringing') refuse(409, 'That call is no longer available.');
    answerCall(request.world, call, request.session);
    return admission(request.world, call, CALLEE);
  },

  'POST /apis/messaging/calls/:id/decline': (request) => {
    const call = callForMe(request);
    if (call.status === 'ringing') endCall(request.world, call, 'declined', request.me);
  },

  'POST /apis/messaging/calls/:id/end': (request) => {
    const call = ownCall(request);
    if (isOpen(call)) endCall(request.world, call, 'ended', request.me);
  },

  // The other side learns of it through the call itself.
  'POST /apis/messaging/calls/:id/media': withInput(
    { micOn: v.boolean(), cameraOn: v.boolean() },
    (request) => void ownCall(request),
  ),
});

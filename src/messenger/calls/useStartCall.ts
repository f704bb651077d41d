import { StackActions } from '@react-navigation/native';
import { navigationRef } from '#/core/navigation/navigationRef';
import { backToCall, openCall } from '#/core/notifications/ringingCall';
import { mayTakeEngine, useOnAir } from '#/core/onAir';
import { currentUserId } from '#/core/session/storedUser';
import { alert, alertFailure } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { permissions } from '#/platform/permissions';
import { callsApi } from './callsApi';
import type { CallKind, CallScreenParams, Peer } from './records';

/** Gives the function that rings at `peer` and opens the call. A group has no peer. A second press starts nothing. */
export function useStartCall(peer: Peer | undefined, conversationId?: string) {
  return useAction(
    async (kind: CallKind) => {
      // There is one call at a time: the button leads back to it.
      if (backToCall()) return;
      if (!peer?._id) return alert('Cannot call', 'This conversation has no one to call.');
      if (!(await currentUserId())) return alert('Cannot call', 'You are not signed in on this device.');
      if (!(await mayTakeEngine())) return;
      // For the sound of cars and headphones. Without it there is the phone's own.
      await permissions.request('headset');
      const { call, ...credentials } = await callsApi.start(peer._id, kind, conversationId);
      // Somebody has rung meanwhile. Where the two call each other, both phones keep the call with the smaller id.
      const open = openCall();
      const crossed = open?.peer?._id === peer._id && !useOnAir.getState().askToEnd;
      if (open && !(crossed && call._id < open.callId)) return callsApi.end(call._id);
      // Above whatever is in front by now: the other side already rings.
      const params: CallScreenParams = {
        callId: call._id,
        channelName: call.channelName,
        kind,
        ...credentials,
        peer: { _id: peer._id, name: peer.name, image: peer.image },
        incoming: false,
      };
      navigationRef.dispatch(StackActions.push('CallScreen', params));
    },
    (error) => alertFailure(error, 'Please try again.', 'Could not start the call'),
  ).run;
}

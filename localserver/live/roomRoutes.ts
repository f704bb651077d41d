/*
 * Handles the socket events of live rooms: entering, chatting, news about co-hosts, and the end.
 * Each event finds its stream by channel name, checks what the caller may do and leaves the
 * telling to the room's functions. A connection has to enter before it can chat or send co-host
 * events. Those events change nothing themselves: they announce what `asking` and `seats` already
 * hold.
 */
import * as v from 'valibot';
import { id, LONG_TEXT, requiredText, withInput } from '../core/input';
import { type EventCall, type Events, refuse, type UserConnection } from '../core/request';
import { userPreview } from '../core/world';
import { relations } from '../profile/relations';
import { notify } from '../shell/notifications';
import { endStream, enter, leave, tellMember, tellRoom } from './room';
import { hosted, mayWatch, streamOn, streams, watched } from './streams';

// The app names itself in each payload too. That is never read: who speaks comes from the token.

const channel = { channelName: id };
type RoomCall = EventCall & { input: { channelName: string } };

function enterRoom(call: RoomCall) {
  const stream = streamOn(call.world, call.input.channelName);
  // Sent before `watched` is asked, so a latecomer hears of the end whatever that check decides.
  if (stream.status !== 'live') call.send('live-ended');
  enter(watched(call.world, stream, call.me), call);
  return stream;
}

/** Whoever hasn't entered since the last break isn't heard. */
function roomOf(call: RoomCall) {
  const stream = streamOn(call.world, call.input.channelName);
  // Looks for the connection, not the person: after a reconnect the same user has to join again,
  // even if another of their devices is still in.
  return stream.members.has(call.send) ? stream : refuse(409, 'Join this live first.');
}

export const events: Events = {
  'create-live-room': withInput(channel, (call) => {
    const { world, me } = call;
    // Checked before entering, so that nobody but the host opens a room this way.
    hosted(streamOn(world, call.input.channelName), me);
    const stream = enterRoom(call);
    // A host who comes back after a break sends this event again; followers are notified the first
    // time only.
    if (stream.announced) return;
    stream.announced = true;
    for (const follower of relations(world).follows.to(me._id))
      if (mayWatch(world, stream, world.person(follower)!))
        notify(world, follower, { type: 'live_started', actorId: me._id, streamId: stream._id });
  }),

  'join-live-room': withInput(channel, (call) => void enterRoom(call)),

  'send-live-message': withInput(
    { ...channel, message: v.object({ text: requiredText('Write something', LONG_TEXT) }) },
    (call) => tellRoom(roomOf(call), 'live-message', { text: call.input.message.text, sender: userPreview(call.me) }),
  ),

  'request-cohost': withInput(channel, (call) => {
    const stream = roomOf(call);
    const { _id, name } = call.me;
    if (!stream.asking.has(_id)) refuse(409, 'Ask for a seat first.');
    tellMember(stream, stream.hostId, 'cohost-request', { _id, name });
  }),

  'accept-cohost': withInput({ ...channel, user: v.object({ _id: id }) }, (call) => {
    // The caller must be both in the room and its host.
    const stream = hosted(roomOf(call), call.me);
    const { _id } = call.input.user;
    // The seat has to be given before it is announced, or the room would greet a co-host who has
    // none.
    if (!stream.seats.has(_id)) refuse(404, 'This request is no longer open.');
    tellMember(stream, _id, 'cohost-approved', { _id });
    tellRoom(stream, 'user-joined', { user: { _id, name: call.world.person(_id)?.name }, role: 'cohost' });
  }),

  'end-live-room': withInput(channel, ({ world, me, input }) =>
    endStream(hosted(streamOn(world, input.channelName), me)),
  ),
};

export function onDisconnect(connection: UserConnection) {
  // Goes through all streams without looking for the right ones, as `leave` passes over those the
  // connection isn't in.
  for (const stream of streams(connection.world)) leave(stream, connection);
}

/*
 * Keeps track of who is in a live room and tells them what happens there. `members` maps the send
 * function of each connection to a user id, so one person may be in it several times. `enter` and
 * `leave` change that map and recount the viewers; when the host's last connection leaves, a timer
 * starts that ends the stream unless the host returns.
 */
import type { UserConnection } from '../core/request';
import { roomState, type World } from '../core/world';
import type { Stream } from './streams';

/** In milliseconds; tests shorten them. */
export const waits = roomState(() => ({ forHost: 45_000, forReplay: 5000 }));

export const isIn = (stream: Stream, userId: string) => [...stream.members.values()].includes(userId);

export function viewersOf({ members, hostId, otherViewers }: Stream) {
  // The set counts a person with two devices once: a host, one such viewer and 3 `otherViewers`
  // make 4.
  const people = new Set(members.values());
  people.delete(hostId);
  return otherViewers + people.size;
}

export function tellRoom(stream: Stream, event: string, payload?: unknown) {
  for (const send of stream.members.keys()) send(event, payload);
}

export function tellMember(stream: Stream, userId: string, event: string, payload?: unknown) {
  for (const [send, member] of stream.members) if (member === userId) send(event, payload);
}

function count(stream: Stream) {
  const viewers = viewersOf(stream);
  stream.peakViewers = Math.max(stream.peakViewers, viewers);
  tellRoom(stream, 'viewer-count-updated', { viewers });
}

/** Ending twice is harmless. */
export function endStream(stream: Stream) {
  if (stream.status !== 'live') return;
  stream.status = 'ended';
  stream.endedAt = Date.now();
  clearTimeout(stream.hostAway);
  // Must come before the clearing, or there would be nobody left to tell.
  tellRoom(stream, 'live-ended');
  stream.members.clear();
}

/** A host whose app was closed, or whose network stays away, can't end the live. */
export function awaitHost(world: World, stream: Stream) {
  // `unref` keeps a waiting timer from holding the process open.
  stream.hostAway = setTimeout(endStream, waits(world).forHost, stream).unref();
}

/** Puts a connection into the room, and brings it up to date. */
export function enter(stream: Stream, { world, me, send }: UserConnection) {
  if (stream.members.has(send)) return;
  // Asked before the connection is added; afterwards the answer would always be that the person is
  // in.
  const isNew = !isIn(stream, me._id);
  stream.members.set(send, me._id);
  for (const [index, text] of stream.said) {
    const { _id, name, image } = world.people[index];
    send('live-message', { text, sender: { _id, name, image } });
  }
  if (me._id === stream.hostId) {
    clearTimeout(stream.hostAway);
    // Requests that are still open are repeated to a host who comes back.
    for (const _id of stream.asking) send('cohost-request', { _id, name: world.person(_id)?.name });
  } else if (isNew) tellRoom(stream, 'user-joined', { user: { _id: me._id, name: me.name }, role: 'audience' });
  count(stream);
}

export function leave(stream: Stream, { world, me, send }: UserConnection) {
  // Does nothing for a connection that isn't in this room, which includes any room that has ended.
  if (!stream.members.delete(send)) return;
  if (me._id === stream.hostId && !isIn(stream, me._id)) awaitHost(world, stream);
  count(stream);
}

import { minutes } from '../core/time';
import { roomState, type World } from '../core/world';
import { allows } from '../profile/relations';
import { permits } from './settings';

/** When each person was last connected. */
export const lastSeen = roomState(
  ({ people }) => new Map(people.map(({ _id }, index) => [_id, Date.now() - minutes(3 + index ** 2 * 7)])),
);

/** The messenger's setting and the account's both have to allow it. */
export function showsPresence(world: World, ownerId: string, viewerId: string) {
  const [owner, viewer] = [world.person(ownerId), world.person(viewerId)];
  if (!owner || !viewer) return false;
  return permits(world, ownerId, viewerId, 'lastSeen') && allows(world, owner, viewer, 'onlineStatus');
}

export const onlineFor = (world: World, viewerId: string) =>
  world.online().filter((userId) => showsPresence(world, userId, viewerId));

export function tellWhoIsOnline(world: World) {
  for (const { session, send } of world.connections) send('onlineUsers', onlineFor(world, session.userId));
}

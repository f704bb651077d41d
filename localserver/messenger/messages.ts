import { push } from '../core/push';
import { newId, type Person, roomState, type World } from '../core/world';
import { wantsPush } from '../shell/notifications';
import type { Message } from './model';
import { seedMessages } from './seed';

export const messaging = roomState((world) => ({
  /** The oldest first. */
  messages: seedMessages(world),
}));

/** Keeps a message and brings it to whom it is for, as a push to the devices on which the app isn't in front. */
export function deliver(world: World, from: Person, to: Person, message: Partial<Message> & { text: string }) {
  const sent: Message = {
    _id: newId(),
    msgByUserId: from._id,
    receiver: to._id,
    createdAt: new Date().toISOString(),
    delivered: false,
    seen: false,
    ...message,
  };
  messaging(world).messages.push(sent);
  world.tell(to._id, 'receiveMessage', {
    messages: sent,
    groupId: sent.group,
    type: sent.group ? 'group' : 'private',
    senderName: from.name,
    senderImage: from.image,
  });
  if (wantsPush(world, to._id, 'message')) {
    push(
      world,
      to._id,
      {
        type: 'message',
        notificationId: `message-${sent._id}`,
        title: from.name,
        body: sent.text,
        actorId: from._id,
        actorName: from.name,
        actorImage: from.image,
        groupId: sent.group,
      },
      (session) => ![...world.connections].some((one) => one.session === session && !one.inBackground),
    );
  }
  return sent;
}

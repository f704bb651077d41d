import { push } from '../core/push';
import { newId, type Person, type World } from '../core/world';
import { wantsPush } from '../shell/notifications';
import { messageView, othersIn, privateChat, startConversation } from './conversations';
import type { Content, Conversation, Message } from './model';
import { chatPreview, settingsOf } from './settings';

type Written = Partial<Content> & Pick<Message, 'clientMessageId'>;

/** Sends a realtime event to the members of a conversation, but for the one who caused it. */
export function tellOthers(world: World, conversation: Conversation, userId: string, event: string, payload: unknown) {
  for (const id of othersIn(conversation, userId)) world.tell(id, event, payload);
}

const summaries = {
  image: '📷 Photo',
  audio: '🎤 Voice message',
  video: '🎥 Video',
  file: '📎 Attachment',
  contact: '👤 Contact',
  location: '📍 Location',
};

/** To the devices on which the app isn't in front. */
function pushMessage(world: World, to: string, from: Person, { group }: Conversation, message: Message) {
  const { groups, messages, previews } = settingsOf(world, to).notifications;
  if (!wantsPush(world, to, 'message') || !(group ? groups : messages)) return;
  const summary = message.messagetype === 'text' ? message.text : summaries[message.messagetype];
  push(
    world,
    to,
    {
      type: 'message',
      notificationId: `message-${message._id}`,
      title: group ? `${from.name} · ${group.groupName}` : from.name,
      body: previews ? summary : 'New message',
      actorId: from._id,
      actorName: from.name,
      actorImage: chatPreview(world, from, to).image,
      groupId: group?._id,
    },
    (session) => ![...world.connections].some((one) => one.session === session && !one.inBackground),
  );
}

/** Keeps a message, once for each client id, and brings it to the other members. */
export function addMessage(world: World, from: Person, conversation: Conversation, written: Written) {
  const { messages, group, disappearingSeconds } = conversation;
  const { clientMessageId } = written;
  const known =
    clientMessageId &&
    messages.findLast((one) => one.clientMessageId === clientMessageId && one.msgByUserId === from._id);
  if (known) return known;

  // No two have the same time, so that it orders them.
  const time = Math.max(Date.now(), Date.parse(messages.at(-1)?.createdAt ?? '') + 1 || 0);
  const message: Message = {
    _id: newId(),
    messagetype: 'text',
    text: '',
    ...written,
    msgByUserId: from._id,
    createdAt: new Date(time).toISOString(),
    expiresAt: disappearingSeconds ? new Date(time + disappearingSeconds * 1000).toISOString() : undefined,
    deliveredTo: [],
    seenBy: [],
  };
  messages.push(message);
  for (const to of othersIn(conversation, from._id)) {
    world.tell(to, 'receiveMessage', {
      messages: messageView(conversation, message, to),
      groupId: group?._id,
      conversationId: conversation._id,
      type: group ? 'group' : 'private',
      senderName: from.name,
      senderImage: chatPreview(world, from, to).image,
    });
    pushMessage(world, to, from, conversation, message);
  }
  return message;
}

/** A private message; the first one starts the conversation. */
export function deliver(world: World, from: Person, to: Person, written: Written) {
  const conversation =
    privateChat(world, from._id, to._id) ??
    startConversation(world, [from._id, to._id], settingsOf(world, from._id).privacy.defaultDisappearingSeconds);
  return addMessage(world, from, conversation, written);
}

import { refuse } from '../core/request';
import { newId, type Person, roomState, type World } from '../core/world';
import type { Conversation, Group, GroupConversation, Message } from './model';
import { seedConversations } from './seed';
import { chatPreview } from './settings';

export const messaging = roomState((world) => ({ conversations: seedConversations(world) }));

export const conversationsOf = (world: World, userId: string) =>
  messaging(world).conversations.filter(({ members }) => members.includes(userId));

export const groupsOf = (world: World, userId: string) =>
  conversationsOf(world, userId).filter((one): one is GroupConversation => !!one.group);

/** None until one of the two has written. */
export const privateChat = (world: World, one: string, other: string) =>
  conversationsOf(world, one).find(({ group, members }) => !group && other !== one && members.includes(other));

/** Refused for anybody but its members, like the next two. */
export const groupChat = (world: World, me: Person, groupId: string) =>
  groupsOf(world, me._id).find(({ group }) => group._id === groupId) ?? refuse(404, 'You are not in this group');

export const conversationById = (world: World, me: Person, id: string) =>
  conversationsOf(world, me._id).find(({ _id }) => _id === id) ?? refuse(404, 'This conversation does not exist');

/** A message that this person can still see, with its conversation. */
export function messageById(world: World, me: Person, id: string) {
  for (const conversation of conversationsOf(world, me._id)) {
    const message = conversation.messages.findLast(({ _id }) => _id === id);
    if (message && !isGone(message, me._id)) return { conversation, message };
  }
  return refuse(404, 'This message does not exist');
}

export const isGone = ({ deleted, hiddenFor, expiresAt }: Message, viewer: string) =>
  !!deleted || !!hiddenFor?.includes(viewer) || (!!expiresAt && Date.parse(expiresAt) <= Date.now());

export const othersIn = ({ members }: Conversation, userId: string) => members.filter((id) => id !== userId);

export function startConversation(world: World, members: string[], disappearingSeconds = 0) {
  const conversation: Conversation = {
    _id: newId(),
    members: [...new Set(members)],
    messages: [],
    read: {},
    disappearingSeconds,
    createdAt: new Date().toISOString(),
  };
  messaging(world).conversations.push(conversation);
  return conversation;
}

/** Its maker is a member too. */
export const createGroup = (
  world: World,
  group: Omit<Group, '_id'>,
  members: string[],
  disappearingSeconds = 0,
): GroupConversation =>
  Object.assign(startConversation(world, [group.createdBy, ...members], disappearingSeconds), {
    group: { _id: newId(), ...group },
  });

/** A community, as far as its chat needs it. */
export interface Community {
  _id: string;
  name: string;
  image?: string;
  members: string[];
}

/** Brings a community's chat in step, if it has one: after a join, a leave, a ban, a new name; without members at its end. */
export function syncCommunityChat(world: World, { _id, name, image = '', members }: Community) {
  const chat = messaging(world).conversations.find((one): one is GroupConversation => one.group?.communityId === _id);
  if (!chat) return undefined;
  // What was written before somebody came isn't unread for them.
  for (const id of members) if (!chat.members.includes(id)) chat.read[id] = chat.messages.length;
  chat.members = [...members];
  Object.assign(chat.group, { groupName: name, groupimage: image });
  return chat;
}

/** A community's chat, made when it is first asked for; in the form in which the app opens it. */
export function communityChat(world: World, community: Community) {
  const { _id: communityId, name: groupName, image: groupimage = '', members } = community;
  const chat =
    syncCommunityChat(world, community) ??
    createGroup(world, { groupName, groupimage, communityId, createdBy: members[0] }, members);
  return { chat: groupView(chat), conversationId: chat._id };
}

export const groupView = ({ group: { _id, groupName, groupimage }, members }: GroupConversation) => ({
  _id,
  groupName,
  groupimage,
  memberCount: members.length,
});

export function reactionsView({ reactions = {} }: Message) {
  const emojis = Object.values(reactions);
  return [...new Set(emojis)].map((emoji) => ({ emoji, count: emojis.filter((one) => one === emoji).length }));
}

/** A message as that member gets it. */
export function messageView(conversation: Conversation, message: Message, viewer: string) {
  const { _id, clientMessageId, msgByUserId, createdAt } = message;
  const type = conversation.group ? 'group' : 'private';
  if (isGone(message, viewer)) return { _id, clientMessageId, msgByUserId, createdAt, type, text: '', deleted: true };
  const others = othersIn(conversation, msgByUserId);
  return {
    ...message,
    hiddenFor: undefined,
    type,
    group: conversation.group?._id,
    reactions: reactionsView(message),
    seen: others.length > 0 && others.every((id) => message.seenBy.includes(id)),
  };
}

/** The rows of somebody's conversation list, the latest first. */
export function conversationList(world: World, me: Person) {
  const person = (id: string) => {
    const found = world.person(id);
    if (found?.hidden === 'deleted') return null;
    return found && !found.hidden ? chatPreview(world, found, me._id) : undefined;
  };
  const rows = conversationsOf(world, me._id).map((conversation) => {
    const { _id, group, members, messages, read, createdAt } = conversation;
    const last = messages.findLast((message) => !isGone(message, me._id));
    const unread = messages
      .slice(read[me._id] ?? 0)
      .filter((one) => one.msgByUserId !== me._id && !isGone(one, me._id));
    const sides = group
      ? { type: 'group', group: groupView({ ...conversation, group }) }
      : {
          type: 'private',
          partner: person(othersIn(conversation, me._id)[0]),
          sender: person(members[0]),
          receiver: person(members[1]),
        };
    return {
      _id,
      ...sides,
      lastMsg: last ? messageView(conversation, last, me._id) : null,
      unseenMsg: unread.length,
      updatedAt: last?.createdAt ?? createdAt,
      createdAt,
    };
  });
  return rows
    .filter((row) => row.type === 'group' || row.partner !== undefined)
    .sort((a, b) => b.updatedAt.localeCompare(a.updatedAt));
}

export type ChatType = 'private' | 'group';

export interface ChatPerson {
  _id: string;
  name?: string;
  image?: string;
}

interface ChatGroup {
  _id: string;
  groupName?: string;
  groupimage?: string;
  memberCount?: number;
}

/** What the opener knows of a chat; a row of the conversation list fits. */
export interface ChatInfo {
  _id: string;
  type?: ChatType;
  partner?: ChatPerson;
  group?: ChatGroup;
  conversationId?: string;
  lastMsg?: unknown;
}

export interface ChatDetailsParams {
  /** The signed-in user where it is missing. */
  me?: string;
  /** The other person's id, or the group's; the conversation's own where the server no longer says whose it was. */
  partner: string;
  type?: ChatType;
  userinfo?: ChatInfo;
}

/** `navigate('ChatDetails', chatParamsForPerson(me, person))` */
export const chatParamsForPerson = (me: string, { _id, name, image }: ChatPerson): ChatDetailsParams => ({
  me,
  partner: _id,
  type: 'private',
  userinfo: { _id, type: 'private', partner: { _id, name, image: image ?? '' }, lastMsg: null },
});

/** For a messenger group, and for a community's chat, which comes with its `conversationId`. */
export const chatParamsForGroup = (me: string, group: ChatGroup, conversationId?: string): ChatDetailsParams => ({
  me,
  partner: group._id,
  type: 'group',
  userinfo: { _id: conversationId ?? group._id, conversationId, type: 'group', group, lastMsg: null },
});

/** For a row of the conversation list. */
export const chatParamsForConversation = (me: string, row: ChatInfo): ChatDetailsParams => ({
  me,
  partner: (row.type === 'group' ? row.group : row.partner)?._id ?? row._id,
  type: row.type,
  userinfo: row,
});

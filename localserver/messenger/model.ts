export const messageKinds = ['text', 'image', 'audio', 'video', 'file', 'contact', 'location'] as const;

export interface Attachment {
  url: string;
  kind: string;
  mime: string;
  name: string;
  size?: number;
}

/** What a message says. */
export interface Content {
  messagetype: (typeof messageKinds)[number];
  text: string;
  imageUrl?: string[];
  audioUrl?: string;
  videoUrl?: string;
  attachments?: Attachment[];
  sticker?: { url: string; animated?: boolean };
  replyTo?: string;
  forwardedFrom?: string;
  isForwarded?: boolean;
  storyReply?: { story: string; mediaUrl: string };
}

export interface Message extends Content {
  _id: string;
  clientMessageId?: string;
  /** Who wrote it. */
  msgByUserId: string;
  createdAt: string;
  editedAt?: string;
  expiresAt?: string;
  deliveredTo: string[];
  /** Who has said that they read it. */
  seenBy: string[];
  /** Each person's one emoji, by their id. */
  reactions?: Record<string, string>;
  /** For everyone. It stays in the history without its content, so that phones learn of it and pages don't shift. */
  deleted?: boolean;
  /** Who has deleted it for themselves. */
  hiddenFor?: string[];
}

export interface Group {
  _id: string;
  groupName: string;
  groupimage: string;
  createdBy: string;
  /** The community whose chat it is. */
  communityId?: string;
}

export interface Conversation {
  _id: string;
  /** Missing in a private chat. */
  group?: Group;
  /** In a private chat, who began it and the other one. */
  members: string[];
  /** The oldest first. */
  messages: Message[];
  /** How many of them each member has looked at, with read receipts or without. */
  read: Record<string, number>;
  disappearingSeconds: number;
  createdAt: string;
}

export type GroupConversation = Conversation & { group: Group };

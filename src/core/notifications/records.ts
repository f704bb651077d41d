import * as v from 'valibot';
import { idOf } from '#/core/idOf';
import { flag, id, maybe, number, text } from '#/core/net/schemas';

/** What a push message carries, and what the app's own notifications keep of it: texts only, each may be missing. */
export type PushData = Partial<
  Record<
    | 'type'
    | 'notificationId'
    | 'title'
    | 'body'
    | 'actorId'
    | 'actorName'
    | 'actorImage'
    | 'recipientId'
    | 'callId'
    | 'channelName'
    | 'kind'
    | 'isGroup'
    | 'groupName'
    | 'sentAt'
    | 'ringTimeoutMs'
    | 'postId'
    | 'commentId'
    | 'groupId'
    | 'streamId'
    /** "1": the user pressed "Answer". */
    | 'answer',
    string
  >
>;

export const readPush = (data: unknown): PushData =>
  Object.fromEntries(Object.entries(data ?? {}).filter(([, value]) => typeof value === 'string'));

interface Actor {
  _id: string;
  name: string;
  image: string;
}

/** Something that happened to the user: enough to know which screen shows it. Ids that it doesn't have are empty. */
export interface NotificationEvent {
  type: string;
  actor?: Actor;
  postId: string;
  commentId: string;
  groupId: string;
  streamId: string;
  callId?: string;
}

export const eventOf = (push: PushData): NotificationEvent => ({
  type: push.type ?? '',
  actor: push.actorId ? { _id: push.actorId, name: push.actorName ?? '', image: push.actorImage ?? '' } : undefined,
  postId: push.postId ?? '',
  commentId: push.commentId ?? '',
  groupId: push.groupId ?? '',
  streamId: push.streamId ?? '',
  callId: push.callId,
});

const Sent = v.looseObject({
  _id: id,
  type: text,
  others: number,
  preview: text,
  reactionType: text,
  thumbnail: text,
  read: flag,
  createdAt: text,
  ids: maybe(v.array(v.string())),
});

export function readActor(actor: unknown): Actor | undefined {
  const { userid, name, image } = (actor ?? {}) as Record<string, unknown>;
  const _id = idOf(actor) || idOf(userid);
  return _id || name
    ? { _id, name: typeof name === 'string' ? name : '', image: typeof image === 'string' ? image : '' }
    : undefined;
}

/** One row of the notification centre, as the server lists it and sends it over the realtime connection. */
export const AppNotification = v.pipe(
  Sent,
  v.transform(({ _id, type, others, preview, reactionType, thumbnail, read, createdAt, ids, ...about }) => ({
    _id,
    type,
    others,
    preview,
    reactionType,
    thumbnail,
    read,
    createdAt,
    /** All that the row stands for: they are read together. */
    ids: ids ?? [_id],
    actor: readActor(about.actor),
    postId: idOf(about.post) || idOf(about.postId),
    commentId: idOf(about.commentId),
    groupId: idOf(about.group) || idOf(about.groupId),
    streamId: idOf(about.stream) || idOf(about.streamId),
  })),
);
export type AppNotification = v.InferOutput<typeof AppNotification>;

import * as v from 'valibot';
import { flag, group, id, maybe, maybeNumber, maybeText, number, rowsOf, text } from '#/core/net/schemas';
import { Person, personName } from '../records';

const Comment = v.object({
  _id: id,
  author: maybe(v.object({ name: personName, image: maybeText })),
  message: text,
  /** Whoever is named in the message. */
  mentions: rowsOf(Person),
  language: maybeText,
  timestamp: text,
  likes: number,
  isLiked: flag,
  isMine: flag,
  /** It keeps its place in the thread. */
  deleted: flag,
  /** Can only be read. */
  legacy: flag,
  /** The person answered. */
  replyTo: maybe(v.object({ name: personName })),
  /** Of a reply: the comment whose thread holds it. */
  parentId: maybeText,
});

// A record that holds its own kind needs its type written out; for all others `v.InferOutput` is enough.
export type PostComment = v.InferOutput<typeof Comment> & { replies: PostComment[] };
export const PostComment: v.GenericSchema<unknown, PostComment> = v.object({
  ...Comment.entries,
  replies: rowsOf(v.lazy(() => PostComment)),
});

/** A comment's likes after the viewer's press. */
export const CommentLikes = group({ likes: maybeNumber, liked: maybe(v.boolean()) });

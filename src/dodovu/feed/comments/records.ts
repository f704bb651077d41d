import * as v from 'valibot';
import { rowsOf } from '#/core/net/schemas';

const text = v.nullish(v.string(), '');
const flag = v.nullish(v.boolean(), false);

const entries = {
  _id: v.string(),
  author: v.nullish(v.object({ name: text, image: v.nullish(v.string()) })),
  message: text,
  /** Whoever is named in the message. */
  mentions: rowsOf(v.object({ _id: v.string(), name: text, image: v.nullish(v.string()), handle: text })),
  language: v.nullish(v.string()),
  timestamp: text,
  likes: v.nullish(v.number(), 0),
  isLiked: flag,
  isMine: flag,
  /** It keeps its place in the thread. */
  deleted: flag,
  /** Can only be read. */
  legacy: flag,
  /** The person answered. */
  replyTo: v.nullish(v.object({ name: text })),
  /** Of a reply: the comment whose thread holds it. */
  parentId: v.nullish(v.string()),
};

type Own = v.InferOutput<v.ObjectSchema<typeof entries, undefined>>;

export interface PostComment extends Own {
  replies: PostComment[];
}

export const PostComment: v.GenericSchema<unknown, PostComment> = v.object({
  ...entries,
  replies: v.nullish(
    v.lazy(() => rowsOf(PostComment)),
    [],
  ),
});

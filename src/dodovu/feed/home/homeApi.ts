import * as v from 'valibot';
import { rowsOf } from '#/core/net/schemas';
import { Post, type StoryRing } from '../records';

const Ring = v.looseObject({
  user: v.looseObject({ _id: v.string(), name: v.nullish(v.string(), ''), image: v.nullish(v.string()) }),
  isMine: v.nullish(v.boolean(), false),
  unseen: v.nullish(v.number(), 0),
  items: rowsOf(Post),
});

/** Current stories by author, in the server's order. */
export const readRings = (answer: unknown): StoryRing[] => v.parse(v.object({ rings: rowsOf(Ring) }), answer).rings;

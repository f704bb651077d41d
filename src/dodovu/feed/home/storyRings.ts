import * as v from 'valibot';
import type { DodovuPost, StoryRing } from '../records';

const Ring = v.looseObject({
  user: v.looseObject({ _id: v.string(), name: v.nullish(v.string(), ''), image: v.nullish(v.string()) }),
  isMine: v.nullish(v.boolean(), false),
  unseen: v.nullish(v.number(), 0),
  items: v.nullish(v.array(v.custom<DodovuPost>((item) => !!(item as DodovuPost | null)?._id)), []),
});

/** Current stories by author, in the server's order. */
export const readRings = (answer: unknown): StoryRing[] => v.parse(v.object({ rings: v.nullish(v.array(Ring), []) }), answer).rings;

import * as v from 'valibot';
import { idOf } from '#/core/idOf';
import { flag, id, maybe, maybeText, number, text } from '#/core/net/schemas';
import { type DodovuPost, type NamedPerson, personName } from '#/dodovu/feed/records';

const StoryMusic = v.object({
  url: id,
  title: text,
  artist: text,
  volume: v.fallback(v.number(), 1),
  /** Seconds into the track. */
  startAt: number,
});
export type StoryMusic = v.InferOutput<typeof StoryMusic>;

/** What a story has beyond a post. */
const StoryFields = v.object({
  music: maybe(StoryMusic),
  effects: maybe(v.object({ filterName: maybeText })),
  isViewed: flag,
  createdAt: maybeText,
  userInfo: maybe(v.object({ _id: text, name: personName, image: maybeText })),
});

export type Story = Omit<DodovuPost, 'userInfo'> &
  Omit<v.InferOutput<typeof StoryFields>, 'userInfo'> & {
    userInfo: NamedPerson;
    /** Its place among its author's stories, from 0, and how many they are. */
    storyIndex: number;
    storyTotal: number;
  };

/** All stories in the order in which they play: ring after ring. */
export const flattenStoryRings = (rings: { user?: NamedPerson; items?: DodovuPost[] }[] = []): Story[] =>
  rings.flatMap(({ user, items = [] }) =>
    items.map((item, storyIndex) => {
      const { userInfo, ...fields } = v.parse(StoryFields, item);
      const author = userInfo ?? user;
      return {
        ...item,
        ...fields,
        userInfo: { name: '', ...author, _id: author?._id || idOf(item.username) || idOf(user) },
        storyIndex,
        storyTotal: items.length,
      };
    }),
  );

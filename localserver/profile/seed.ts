/*
 * Fills a world that already has people and posts with saved posts, older archives, a suspended
 * account and a blocked one. It changes the shared state of posts and relations in place. Saved
 * posts are chosen before the archives exist, so none of the archive posts can be among them. The
 * archives go to the end of the list with times before the oldest post outside groups.
 */
import { newPerson } from '../auth/accounts';
import { dice } from '../core/dice';
import { seedId } from '../core/people';
import { type Clip, type Picture, pictures } from '../core/pictures';
import { DAY } from '../core/time';
import type { Person, World } from '../core/world';
import { blankPost, languageOf, type Medium, type Post } from '../feed/model';
import { addTo, canSee, posts } from '../feed/posts';
import { clipOf, pictureOf } from '../feed/seed';
import { block, relations } from './relations';

export const SUSPENDED = seedId(1, 901);
export const BLOCKED = seedId(1, 902);

const fewWords = ['From the archive.', 'Soft light, no filter.', '', 'من الأرشيف', 'Still one of my favourites.', ''];
const reels: Clip[] = ['dune-wind', 'waves', 'balloon-ride', 'night-fireworks'];

/** What makes walls and lists worth a visit. It is added last, and its posts are old: the rest of the world stays as it is. */
export function seedProfiles(world: World) {
  const { all, saved } = posts(world);
  const { follows } = relations(world);
  const roll = dice(10);
  const [layla] = world.people;
  const [karak, hessa] = ['karak', 'hessa'].map((name) => world.findByLogin(`${name}@plendi.example`)!);

  // Runs before the two extra accounts are added, so they aren't among these followers. A follow
  // that exists already stays single.
  for (const person of world.people) if (person !== karak) follows.add(person._id, karak._id);
  // She is in the demo user's address book, but chose not to be found by her number.
  world.findByLogin('noura@plendi.example')!.unlistedNumber = true;
  karak.creatorProfile.website ||= 'karak.plendi.example';

  const visible = (kind: Post['kind']) =>
    all.filter((post) => post.kind === kind && !post.group && post.author !== layla._id && canSee(world, layla, post));
  // Up to twenty posts, from the 41st to the 60th, and the last five reels; shorter lists simply
  // give fewer.
  const kept = [...visible('Post').slice(40, 60), ...visible('Reel').slice(-5)];
  // The order of adding matters: the saved timeline reads this set backwards.
  for (const post of roll.some(kept, kept.length)) addTo(saved, layla._id, post._id);

  // Nobody can sign in as these two.
  const add = (_id: string, name: string, more: object) => {
    // `more` is spread last, so it can override the defaults above it, such as `hidden`.
    const person = newPerson({
      _id,
      name,
      handle: name.toLowerCase().replace(' ', '.'),
      enteredby: new Date(Date.now() - 90 * DAY).toISOString(),
      accountType: 'personal',
      privacy: 'public',
      ...more,
    });
    world.people.push(person);
    return person;
  };
  // Both flags are set: the wall route looks at `suspended` before `hidden`, and so answers 403
  // here instead of 404.
  add(SUSPENDED, 'Viktor Brandt', { hidden: true, suspended: true });
  const nuisance = add(BLOCKED, 'Ziad Karam', { bio: 'Ask me how to double your savings.' });
  block(world, layla._id, nuisance._id);

  const photos = (count: number) => roll.some(Object.keys(pictures) as Picture[], count).map(pictureOf);
  const archives: [Person, Post['kind'], Medium[]][] = [
    [layla, 'Post', photos(30)],
    [layla, 'Reel', reels.map(clipOf)],
    [
      hessa,
      'Post',
      (['luqaimat', 'dates', 'karak', 'cake', 'macarons', 'donuts', 'ice-cream', 'latte'] as const).map(pictureOf),
    ],
    [nuisance, 'Post', photos(2)],
  ];
  // One post for each picture or clip: 30 + 4 + 8 + 2 = 44. Their order decides ids and times
  // below, so a new archive at the front would shift those after it.
  const old = archives.flatMap(([author, kind, media]) =>
    media.map((medium) => {
      const caption = roll.pick(fewWords);
      const like = 5 + roll.below(120);
      return {
        ...blankPost(author._id, kind),
        caption,
        language: languageOf(caption),
        media: [medium],
        otherReactions: { like, love: roll.below(like) },
        views: like * 9,
      };
    }),
  );
  // Read before the push, and it needs at least one post outside a group.
  const oldest = all.findLast((post) => !post.group)!.at;
  // Steps of a third of a day: the first is 8 hours older than `oldest`, the third a full day.
  all.push(
    ...old.map((post, index) => ({ ...post, _id: seedId(0x10a, index + 1), at: oldest - ((index + 1) * DAY) / 3 })),
  );
}

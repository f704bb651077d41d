import { dice } from '../core/dice';
import { seedId } from '../core/people';
import { MINUTE } from '../core/time';
import type { World } from '../core/world';
import { blankPost, languageOf, type Medium, type Post } from '../feed/model';
import { posts } from '../feed/posts';
import { clipOf, crowd, pictureOf } from '../feed/seed';
import { relations } from '../profile/relations';
import { storyMusic, tracks } from './music';

/** Too short for an ad break. */
const blink: Medium = { ...clipOf('ginger-cat'), url: 'uploads/clips/cat-blink.mp4', duration: 2 };

const captionsOf = (...lines: string[]): Post['captions'] => ({
  status: 'ready',
  segments: lines.map((text, index) => ({ start: index * 2, end: index * 2 + 2, text })),
});

/** By kind, author and age in minutes. */
const more: [Post['kind'], string, number, Partial<Post>][] = [
  [
    'Reel',
    'sunita',
    57,
    {
      caption:
        'We left at four, drove an hour in the dark and waited for the wind to drop. Then the ground just let go of us.\nWorth every lost minute of sleep. #sunrise #desert',
      media: [clipOf('balloon-ride')],
      captions: captionsOf('Six in the morning.', 'Four thousand feet above the dunes,', 'and not a sound.'),
      sound: { musicname: tracks[0].musicname },
      stars: 1240,
    },
  ],
  [
    'Reel',
    'noura',
    500,
    { caption: 'Forty floors, and every window has the sea. #architecture', media: [pictureOf('marina')] },
  ],
  ['Reel', 'mei', 700, { caption: 'Blink and you miss it. #cats', media: [blink], sound: {} }],
  ['Reel', 'ibrahim', 900, { caption: 'البحر لا يستعجل، ومع ذلك يصل كل مساء.' }],
  [
    'Reel',
    'khalid',
    1100,
    {
      caption: 'من علّمك الصبر؟ الصحراء. #البر',
      media: [clipOf('dune-wind')],
      captions: captionsOf('هذه الكثبان تمشي،', 'لكنها لا تستعجل أبداً.'),
    },
  ],
  ['Reel', 'rania', 1300, { caption: 'Just us and the sea.', media: [clipOf('waves')] }],
  [
    'Reel',
    'abdulrahman',
    1500,
    { caption: 'أول مطر هذا الشتاء في العين.', media: [clipOf('rain')], sound: { title: tracks[1].musicname } },
  ],
  ['Story', 'hessa', 140, { caption: 'Luqaimat at mine on Friday.\nBring a friend and an empty stomach 🍯' }],
  [
    'Story',
    'fatima',
    170,
    {
      caption: 'Old film, new sky',
      media: [clipOf('balloon-ride')],
      effects: { filterName: 'noir' },
      music: storyMusic(tracks[1]._id, 4),
    },
  ],
];

/** Stories of the feed's seed that get music or a look, by their file. */
const dressed: Record<string, Partial<Post>> = {
  'uploads/clips/campfire.mp4': { music: storyMusic(tracks[0]._id), effects: { filterName: 'warm' } },
  'uploads/clips/night-drive.mp4': { music: storyMusic(tracks[2]._id), effects: { filterName: 'vivid' } },
  'uploads/posts/vinyl.jpg': { music: storyMusic(tracks[1]._id) },
};

/** Coins for everybody, and every kind of reel and story that the feed's own seed lacks. */
export function seedReels(world: World) {
  world.people.forEach((person, index) => (person.coins ??= 120 + ((index * 35) % 400)));
  const idOf = (name: string) => world.people.find((person) => person.handle.split('.')[0] === name)!._id;
  // Only a follower gets to see the reel of a private account.
  relations(world).follows.add(idOf('elena'), idOf('rania'));

  const ids = world.people.map(({ _id }) => _id);
  const { all } = posts(world);
  for (const post of all) if (post.kind === 'Story') Object.assign(post, dressed[post.media[0]?.url]);
  more.forEach(([kind, author, minutes, fields], index) => {
    const likes = kind === 'Reel' ? Math.round(12_400 / (index + 1) ** 2) : 0;
    const post: Post = {
      ...blankPost(idOf(author), kind),
      _id: seedId(0x70, index + 1),
      at: Date.now() - minutes * MINUTE,
      language: languageOf(fields.caption ?? ''),
      otherReactions: { like: likes },
      shares: Math.round(likes / 40),
      views: likes * 11,
      ...fields,
    };
    if (!index) post.comments = crowd(38, ids, dice(38));
    const older = all.findIndex(({ at }) => at < post.at);
    all.splice(older < 0 ? all.length : older, 0, post);
  });
}

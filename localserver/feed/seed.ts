/*
 * Makes up the posts that a world begins with, out of prepared texts, pictures and clips.
 * seedPosts writes them, orders the timeline, gives out ids and times by position, adds reels and
 * stories, and has enliven invent what others did with them. The random draws come from one roll
 * that is passed along, so an added or moved draw shifts the ones after it. Ids and times must be
 * set before shares are linked and comments are written, since both build on them.
 */
import { dice, type Dice } from '../core/dice';
import { seedId } from '../core/people';
import { type Clip, clips, type Picture, pictures } from '../core/pictures';
import { MINUTE } from '../core/time';
import { newId, type World } from '../core/world';
import {
  admiring,
  albums,
  answers,
  captions,
  clipCaptions,
  comments as remarks,
  polls,
  shares,
  stories,
  thoughts,
  type Topic,
} from './captions';
import { blankPost, type Comment, languageOf, type Medium, type Post, type ReactionKind, reactionKinds } from './model';
import { places } from './places';

const topics: Record<Topic, string> = {
  desert: 'dunes dunes-wide dunes-rose dunes-night camels balloons camp dune-wind campfire balloon-ride ridges moon',
  city: 'skyline-dusk skyline-night skyline-fog marina corniche fireworks mosque villa villa-evening rain-window rain night-drive night-fireworks',
  sea: 'beach beach-wide dhow mangroves reef hatta palms waves jellyfish',
  food: 'karak dates luqaimat donuts macarons ice-cream sushi pizza shakshuka latte citrus hummus karak-steam',
  cats: 'cat-ginger cat-black cat-white cat-pair ginger-cat',
  sport: 'football stadium cricket padel free-kick',
  party: 'lanterns rings cake party eid roses sky-lanterns',
  made: 'perfume pottery calligraphy books vinyl cactus painting tiles',
  words: '',
};
/**
 * Splitting at the spaces compares whole names; searching the string itself would find 'rain' in
 * 'rain-window'. The first topic that lists the name wins, and an unlisted name falls to 'words'.
 */
const topicOf = (name: string) =>
  (Object.keys(topics) as Topic[]).find((topic) => topics[topic].split(' ').includes(name)) ?? 'words';

/** Where a picture was plainly taken. */
const taken: Partial<Record<Picture, string>> = {
  'dunes-wide': 'Liwa Oasis',
  'skyline-dusk': 'Dubai Creek',
  'skyline-night': 'Downtown Dubai',
  marina: 'Dubai Marina',
  corniche: 'Corniche',
  mosque: 'Grand Mosque',
  beach: 'Jumeirah Beach',
  mangroves: 'Eastern Mangroves',
  reef: 'Al Aqah Beach',
  dhow: 'Al Aqah Beach',
  hatta: 'Hatta Dam',
  ridges: 'Jebel Jais',
  palms: 'Al Ain Oasis',
  stadium: 'Sharjah Stadium',
  pottery: 'Al Quoz Studios',
  moon: 'Al Qudra Lakes',
  pizza: 'Al Karama',
  karak: 'Deira',
};

const grounds = [
  '#ff7e5f,#feb47b',
  '#6a11cb,#2575fc',
  '#11998e,#38ef7d',
  '#fc466b,#3f5efb',
  '#f7971e,#ffd200',
  '#141e30,#243b55',
  '#ee9ca7,#ffdde1',
  '#00b4db,#0083b0',
  '#5b5bd6,#8e54e9',
  '#c94b4b,#4b134f',
];

/** What stands under a picture that needs no words. */
const fewWords = [
  '',
  '',
  '',
  '❤️',
  'Good morning ☀️',
  'صباح الخير',
  'Finally!',
  'No words.',
  'Friday.',
  'الحمد لله',
  'बस यूँ ही।',
  'Same place, one year later.',
  'এই তো জীবন।',
  'Found on my phone.',
  'Mood.',
];

export const pictureOf = (name: Picture): Medium => ({
  type: 'image',
  url: `uploads/posts/${name}.jpg`,
  width: pictures[name][0],
  height: pictures[name][1],
});
export const clipOf = (name: Clip): Medium => {
  const [width, height, duration] = clips[name];
  return {
    type: 'video',
    url: `uploads/clips/${name}.mp4`,
    thumbnail: `uploads/clips/${name}.jpg`,
    width,
    height,
    duration,
  };
};
/**
 * A name found in both tables is taken for a clip. The casts switch off the type check, so a name
 * in neither table fails only when pictureOf reads its size.
 */
export const mediumOf = (name: string) => (name in clips ? clipOf(name as Clip) : pictureOf(name as Picture));

/** The posts that open the timeline of a fresh start, one of every kind, by the beginning of their text. */
const opening: Record<string, { feeling?: string; tagged?: string[] }> = {
  'Left the city': {},
  'Be the person': {},
  'Number seven': {},
  'Sound on': {},
  'One week, seven': { feeling: 'proud' },
  'سألتني ابنتي': {},
  'She let me swim': { feeling: 'grateful', tagged: ['mariam', 'priya'] },
  'Front row': { tagged: ['grace', 'imran', 'sunita', 'aarav'] },
  'This. Exactly': {},
  'Strong, sweet': {},
  'चाय ठंडी': {},
  Finished: { feeling: 'proud', tagged: ['tarek'] },
  'Rima & Karim': { tagged: ['layla', 'camille'] },
  'মায়ের হাতের': {},
  'New season': {},
  'Serious question': {},
  '«نور»': {},
  'A child asked': {},
  'Flour, water': { feeling: 'hungry' },
};
/**
 * Each has to be a key of feelings, because cardOf and recordOf look up the emoji by it.
 */
const moods = ['happy', 'loved', 'excited', 'grateful', 'blessed', 'relaxed', 'motivated', 'thoughtful', 'celebrating'];

/** Everything that had been posted before the server started. Times count from the start, so that the world is always alive. */
export function seedPosts(world: World): Post[] {
  const roll = dice(2026);
  // The newest has had time for its comments.
  const now = Date.now() - 37 * MINUTE;
  // People go by the part of their email before the @, or by their first name in lower case if
  // that part is empty. Should two share a name, the later one takes it.
  const byName = new Map(
    world.people.map((person) => [person.email.split('@')[0] || person.name.split(' ')[0].toLowerCase(), person._id]),
  );
  const ids = world.people.map((person) => person._id);

  const write = (line: string, more: Partial<Post> = {}): Post => {
    // A line reads 'name| text', or 'name xx| text' to set the language: 'layla en| Hello' gives
    // layla, en and Hello. The s flag lets a text run over several lines. A line of another shape
    // gives null and throws here.
    const [, name, language, caption] = /^(\w+)(?: (\w\w))?\| (.*)$/su.exec(line)!;
    const author = byName.get(name);
    if (!author) throw new Error(`Nobody is called ${name}`);
    // The extra fields come last, so they can replace the author, kind or time.
    return { ...blankPost(author), caption, language: language ?? languageOf(caption), ...more };
  };
  const place = (name?: string) => places.find((one) => one.name === name);
  const others = (post: Post, count: number) =>
    roll.some(
      ids.filter((id) => id !== post.author),
      count,
    );

  // Only the first text of a picture carries the place where it was taken.
  const shown = (Object.entries(captions) as [Picture, string[]][]).flatMap(([picture, lines]) =>
    lines.map((line, index) =>
      write(line, { media: [pictureOf(picture)], place: index ? undefined : place(taken[picture]) }),
    ),
  );
  // write needs a known name, so these lines begin with layla, and the author drawn here replaces
  // it.
  const quiet = roll.some(Object.keys(pictures) as Picture[], 48).map((picture) => {
    const post = write(`layla| ${roll.pick(fewWords)}`, {
      media: [pictureOf(picture)],
      author: roll.pick(ids),
      place: place(taken[picture]) ?? roll.pick(places),
    });
    return { ...post, feeling: roll.pick(moods) };
  });
  const words = thoughts.map((line) => {
    const post = write(line);
    // Texts of up to 110 characters get a coloured background; longer ones stay plain.
    return post.caption.length > 110
      ? post
      : { ...post, background: { color: roll.pick(grounds), size: '23', align: 'center' } };
  });
  // Takes only the first line of each clip; the others become reels further down.
  const filmed = (Object.entries(clipCaptions) as [Clip, string[]][]).map(([clip, [line]]) =>
    write(line, { media: [clipOf(clip)] }),
  );
  const grouped = albums.map(([line, names]) => write(line, { media: names.map(pictureOf) }));
  const asked = polls.map(([line, options]) =>
    write(line, {
      poll: {
        question: line.slice(line.indexOf('| ') + 2),
        closed: false,
        votes: new Map(),
        options: options.map(([text, others], index) => ({ id: String(index + 1), text, others })),
      },
    }),
  );
  const own = [...shown, ...quiet, ...words, ...filmed, ...grouped, ...asked];
  // The second part is the beginning of the shared post's line with its name, which is cut off
  // because captions don't have it. It must fit a post in own, or reading original._id below
  // throws.
  const originals = shares.map(([line, start]): [Post, Post] => {
    const begins = start.slice(start.indexOf('| ') + 2);
    return [write(line), own.find((post) => post.caption.startsWith(begins))!];
  });

  const starts = Object.keys(opening);
  // Posts named in opening rank by their place there. The others get the number of openings plus a
  // random draw, so they follow in mixed order.
  const rank = (post: Post) => {
    const place = starts.findIndex((start) => post.caption.startsWith(start));
    return place < 0 ? starts.length + roll() : place;
  };
  // The rank is drawn once for each post before sorting. Drawing inside the comparison would give
  // a post a new rank each time it is compared.
  const timeline = [...own, ...originals.map(([post]) => post)]
    .map((post) => ({ post, rank: rank(post) }))
    .sort((a, b) => a.rank - b.rank)
    .map(({ post }) => post);
  timeline.forEach((post, index) => {
    post._id = seedId(2, index + 1);
    // The gaps grow with age: the first post is 3 minutes older than now, the second about 12 and
    // the eleventh 3 + 90 + 20 = 113.
    post.at = now - Math.round((3 + index * 9 + index ** 2 / 5) * MINUTE);
    // Looks up the opening by position, not by text, so each beginning must fit exactly one post
    // or the feelings and tags land on the wrong ones. Past the end of starts nothing is found,
    // and chance decides.
    const { feeling, tagged = [] } = opening[starts[index]] ?? {
      feeling: post.feeling ?? (roll() < 0.1 ? roll.pick(moods) : undefined),
      tagged: roll() < 0.12 ? others(post, roll.pick([1, 2, 4])) : [],
    };
    // The openings tag by name and the random choice by id; an id is no key of byName and so
    // passes through unchanged.
    Object.assign(post, { feeling, tagged: tagged.map((name) => byName.get(name) ?? name) });
  });
  for (const [post, original] of originals) {
    // Possible only now, as the timeline loop has just given the originals their ids.
    post.original = original._id;
    // Nobody shares what is still to be posted.
    if (post.at < original.at) [post.at, original.at] = [original.at, post.at];
  }

  const reels = (Object.entries(clipCaptions) as [Clip, string[]][]).flatMap(([clip, lines]) =>
    lines.slice(1).map((line) => write(line, { kind: 'Reel', media: [clipOf(clip)] })),
  );
  const mixed = roll.some(reels, reels.length);
  // Reels lie 190 minutes apart: the first is 25 minutes older than now, the third 25 + 380 = 405.
  mixed.forEach((post, index) =>
    Object.assign(post, { _id: seedId(3, index + 1), at: now - (25 + index * 190) * MINUTE }),
  );

  // Within a ring the last story is the newest. With three media, the first ring's stories are
  // 230, 160 and 90 minutes older than now, and each later ring is shifted by another 55.
  const told = stories.flatMap(([name, media, caption = ''], ring) =>
    media.map((medium, index) =>
      write(`${name}| ${caption}`, {
        kind: 'Story',
        media: [mediumOf(medium)],
        at: now - (20 + ring * 55 + (media.length - index) * 70) * MINUTE,
      }),
    ),
  );
  told.forEach((post, index) => {
    post._id = seedId(4, index + 1);
    post.language = undefined;
    // The newest story is at least 90 minutes old and views come less than 19 minutes after
    // posting, so no view lies in the future.
    for (const viewer of others(post, roll.below(20))) post.viewers.set(viewer, post.at + roll.below(19) * MINUTE);
    post.views = post.viewers.size;
  });

  // Swapped times and separate kinds have left the parts out of order, and feedOf counts on newest
  // first.
  const all = [...timeline, ...mixed, ...told].sort((a, b) => b.at - a.at);
  for (const post of all) if (post.kind !== 'Story') enliven(post, ids, roll, now);
  // One thread that is longer than what a sheet shows at once.
  const busy = timeline[0];
  // Replaces the comments that enliven has just written, so it has to come after that loop.
  busy.comments = crowd(64, ids, roll);
  // All 14 answer the second comment, which crowd dates 60 seconds back. Four seconds apart, the
  // last comes 56 seconds after it and so still lies in the past.
  busy.comments.push(
    ...Array.from({ length: 14 }, (_, index) => ({
      ...remark(roll.pick(ids), answers[index % answers.length], busy.comments[1].at + (index + 1) * 4000, roll),
      parentId: busy.comments[1]._id,
    })),
  );
  return all;
}

/**
 * About four in ten comments get some likes from nobody in particular; the set of known people who
 * like it starts empty.
 */
const remark = (author: string, message: string, at: number, roll: Dice): Comment => ({
  _id: newId(),
  author,
  message,
  language: languageOf(message),
  at,
  likes: new Set(),
  otherLikes: roll() < 0.4 ? roll.below(30) : 0,
});

/** What many say under a picture of the desert, the newest first. Words and people come again late. */
export function crowd(count: number, ids: string[], roll: Dice) {
  const now = Date.now();
  const said = [...remarks.desert, ...admiring];
  // Enough rounds to cover the count: 64 comments from 25 texts would take 3 rounds, or 75 texts,
  // of which the first 64 are used.
  const rounds = Math.ceil(count / said.length);
  const words = Array.from({ length: rounds }, () => roll.some(said, said.length)).flat();
  const people = Array.from({ length: rounds }, () => roll.some(ids, said.length)).flat();
  return words
    .slice(0, count)
    .map((message, index) => remark(people[index], message, now - (index + 1) * 30_000, roll));
}

/** What others did with a post: reactions, comments with answers, shares, views. */
export function enliven(post: Post, ids: string[], roll: Dice, now: number) {
  // Cuts the url down to the bare name: 'uploads/posts/marina.jpg' becomes 'marina', which is a
  // city picture. A post without media ends up under 'words'.
  const topic = topicOf(post.media[0]?.url.replace(/^.*\/|\.\w+$/g, '') ?? '');
  // Cubing makes a wide reach rare. The range runs from 8 to about 741, yet a middling draw of 5.5
  // gives only some 166.
  const reach = Math.round(roll(2, 9) ** 3 + roll(0, 12));
  const liked: ReactionKind[] =
    topic === 'cats' || topic === 'party'
      ? ['love', 'like', 'haha']
      : topic === 'words'
        ? ['like', 'love', 'haha']
        : ['like', 'love', 'wow'];
  liked.forEach((kind, place) => {
    // Each kind gets half of the one before it: a reach of 160 gives 80, 40 and 20.
    post.otherReactions[kind] = Math.round(reach / 2 ** (place + 1));
  });
  for (const id of roll.some(ids, roll.below(12)))
    post.reactions.set(id, roll() < 0.9 ? roll.pick(liked) : roll.pick(reactionKinds));
  post.views = reach * 11 + roll.below(90);
  post.shares = Math.round(reach / 30);
  // Squaring favours short threads: a draw below 1 gives no comments, 1.6 gives 2 and the top of
  // the range 10. The minimum keeps the number within the texts of this topic.
  const chosen = roll.some(remarks[topic], Math.min(remarks[topic].length, Math.floor(roll(0, 3.2) ** 2)));
  for (const message of chosen) {
    const comment = remark(roll.pick(ids), message, Math.round(roll(post.at, now)), roll);
    post.comments.push(comment);
    // About a third of the comments get an answer from the post's author, dated between the
    // comment and now so that it can't come before what it answers.
    if (roll() < 0.35) {
      post.comments.push({
        ...remark(post.author, roll.pick(answers), Math.round(roll(comment.at, now)), roll),
        parentId: comment._id,
        replyTo: comment.author,
      });
    }
  }
}

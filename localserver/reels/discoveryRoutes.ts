/*
 * Answers searches, suggestions, trending terms and topics, and keeps each person's search history
 * and followed hashtags. Results start from the posts that the caller may see, sorted by how much
 * people do with them; topics and hashtag counts are worked out from that same list on every
 * request. Searching in all scopes also records the term, and recorded terms feed the trending
 * list once enough people share them. Terms are compared in their `plain` form, while the typed
 * spelling is kept for display.
 */
import * as v from 'valibot';
import { optional, text, withInput } from '../core/input';
import { limitOf, pageOf, refuse, type Routes, type SignedCall } from '../core/request';
import { DAY } from '../core/time';
import { newId, type Person, roomState, type World } from '../core/world';
import { hashtagsOf, type Post } from '../feed/model';
import { places } from '../feed/places';
import { commentCount, feedOf, recordOf, tallyOf } from '../feed/posts';
import { findable, handleOf, seenBy } from '../profile/relations';
import { matching, plain } from './searching';

const MOST_RECENT = 30;
/** A term is shown to others only once so many have searched for it: what one person types stays theirs. */
const CROWD = 3;
const PROMOTED = 'ramadan';

/**
 * The starting searches are spread by position: the term at `place` goes to one person in every
 * `place + 2`, so `desert` reaches every second person and the last term every ninth. The first
 * person begins with `Karak` alone.
 */
const discovery = roomState((world) => {
  const terms = ['desert', 'Karak', 'دبي', 'Hatta', 'cats', 'padel', 'wedding', 'كرة القدم'];
  return {
    /** The newest first. */
    searches: world.people.flatMap((person, index) =>
      terms
        .filter((_, place) => (index + place) % (place + 2) === 1)
        .map((term) => ({ _id: newId(), userId: person._id, term })),
    ),
    /** `person:tag` */
    followed: new Set<string>(),
  };
});

const historyOf = (world: World, me: Person) => discovery(world).searches.filter(({ userId }) => userId === me._id);

/**
 * Compares the objects themselves, so entries must come straight from `searches` and not be
 * copies. It puts a new array in the state; an array read earlier is out of date afterwards.
 */
function forget(world: World, entries: object[]) {
  const state = discovery(world);
  state.searches = state.searches.filter((entry) => !entries.includes(entry));
}

function remember(world: World, me: Person, term: string) {
  // Drops the same term in any spelling, and whatever stands at position 29 or later. With 30
  // entries and a new term, one goes and one comes, so the history stays at 30.
  const older = historyOf(world, me).filter((entry, at) => plain(entry.term) === plain(term) || at >= MOST_RECENT - 1);
  forget(world, older);
  discovery(world).searches.unshift({ _id: newId(), userId: me._id, term });
}

/**
 * Counting entries equals counting people only because `remember` keeps a term once per person.
 * The list runs from new to old and later entries overwrite, so the oldest spelling is displayed.
 */
function trendingTerms(world: World) {
  const terms = new Map<string, { term: string; display: string; people: number }>();
  for (const { term: display } of discovery(world).searches) {
    const term = plain(display);
    terms.set(term, { term, display, people: (terms.get(term)?.people ?? 0) + 1 });
  }
  return [...terms.values()].filter(({ people }) => people >= CROWD).sort((a, b) => b.people - a.people);
}

/**
 * A comment weighs three and a share five: a tally of 10 with 2 comments and 1 share gives 10 + 6
 * + 5 = 21.
 */
const heat = (post: Post) => tallyOf(post, '').total + commentCount(post) * 3 + post.shares * 5;

/** The posts and reels that the caller may see, those that people do most with first. */
const visible = ({ world, me }: SignedCall) =>
  [...feedOf(world, me), ...feedOf(world, me, 'Reel')].sort((a, b) => heat(b) - heat(a));

const within = (list: Post[], days: number) => list.filter((post) => post.at > Date.now() - days * DAY);
const authorsOf = (list: Post[]) => new Set(list.map((post) => post.author)).size;

/** Counted over what the caller may see, so that no figure gives a private post away. */
function topicsOf(list: Post[]) {
  const byTag = new Map<string, Post[]>();
  // A post counts under each of its tags, and the order of the list carries over into every group.
  for (const post of list)
    for (const tag of hashtagsOf(post.caption)) byTag.set(tag, [...(byTag.get(tag) ?? []), post]);
  return [...byTag]
    .map(([tag, tagged]) => {
      // Rising means at least two posts in the last 24 hours and more than in the 24 before. With
      // 3 today and 5 over two days, 3 is set against 2 and the tag rises.
      const today = within(tagged, 1).length;
      return {
        tag,
        posts: tagged.length,
        contributors: authorsOf(within(tagged, 7)),
        rising: today > 1 && today > within(tagged, 2).length - today,
      };
    })
    .sort((a, b) => b.posts - a.posts);
}

/** What several people have posted about this week. */
const trendingOf = (list: Post[]) =>
  topicsOf(list)
    .filter(({ contributors }) => contributors >= CROWD)
    .sort((a, b) => b.contributors - a.contributors);

function people({ world, me }: SignedCall, query: string) {
  const named = world.people.filter(({ name }) => name).map(({ _id }) => _id);
  // The bio is taken as the caller may see it. Searching the raw one would let a match reveal
  // words of a hidden bio.
  const textOf = (person: Person) => `${person.name} ${handleOf(person)} ${seenBy(world, me, person).bio}`;
  return matching(findable(world, me, named), query, textOf).map((person) => seenBy(world, me, person));
}

/**
 * The keys are the same words as the scopes, so that a scope can pick its list directly.
 */
function find(call: SignedCall, query: string) {
  const list = visible(call);
  return {
    users: people(call, query),
    hashtags: matching(topicsOf(list), query, ({ tag }) => tag),
    posts: matching(list, query, (post) => `${post.caption} ${post.place?.name ?? post.location ?? ''}`),
    places: matching(places, query, ({ name, city }) => `${name} ${city}`),
  };
}

/**
 * Lower case makes following `Cafe` and `cafe` the same thing.
 */
const tagIn = ({ params }: SignedCall) =>
  params.tag.length > 200 ? refuse(400, 'That is no hashtag') : params.tag.toLowerCase();

const Search = {
  q: text(500),
  scope: v.optional(v.picklist(['all', 'users', 'posts', 'hashtags', 'places']), 'all'),
  type: optional(v.literal('reel')),
};

export const routes: Routes = {
  'GET /apis/discovery/search': withInput(Search, (call) => {
    const { world, me, query, input } = call;
    const found = find(call, input.q);
    const record = (post: Post) => recordOf(world, me, post);
    if (input.scope === 'posts') {
      // With `type` set, reels stay, and so do posts whose first medium is a video. Filtering
      // before paging keeps the pages full.
      const { rows, hasMore } = pageOf(
        found.posts.filter((post) => !input.type || post.kind === 'Reel' || post.media[0]?.type === 'video'),
        query,
      );
      return { items: rows.map(record), hasMore };
    }
    if (input.scope !== 'all') {
      // These rows go out as found; posts have a branch of their own because they must become
      // records first.
      const { rows, hasMore } = pageOf<object>(found[input.scope], query);
      return { items: rows, hasMore };
    }
    // Every search begins here; its tabs only look further.
    if (plain(input.q)) remember(world, me, input.q);
    // Cuts the lists only: `counts` below takes the full lengths.
    const limit = limitOf(query, 6);
    return {
      users: found.users.slice(0, limit),
      hashtags: found.hashtags.slice(0, limit),
      posts: found.posts.slice(0, limit).map(record),
      places: found.places.slice(0, limit),
      counts: Object.fromEntries(Object.entries(found).map(([kind, rows]) => [kind, rows.length])),
    };
  }),

  'GET /apis/discovery/search/suggest': withInput({ q: Search.q }, (call) => {
    const found = find(call, call.input.q);
    // Typing alone records nothing, and other people's terms appear only after passing the `CROWD`
    // limit. The answer holds at most 2 + 3 + 4 + 2 = 11 suggestions.
    const terms = matching(trendingTerms(call.world), call.input.q, ({ term }) => term);
    return {
      suggestions: [
        ...terms.slice(0, 2).map(({ term, display }) => ({ type: 'term', id: term, label: display })),
        ...found.hashtags.slice(0, 3).map(({ tag }) => ({ type: 'hashtag', id: tag, label: `#${tag}` })),
        ...found.users
          .slice(0, 4)
          .map(({ _id, name, bio, image }) => ({ type: 'user', id: _id, label: name, sub: bio, image })),
        ...found.places.slice(0, 2).map(({ name, city }) => ({ type: 'place', id: name, label: name, sub: city })),
      ],
    };
  }),

  'GET /apis/discovery/search/trending': ({ world }) => ({ rows: trendingTerms(world).slice(0, 10) }),

  'GET /apis/discovery/search/history': ({ world, me }) => ({
    history: historyOf(world, me).map(({ _id, term }) => ({ _id, term })),
  }),

  'DELETE /apis/discovery/search/history': ({ world, me }) => {
    forget(world, historyOf(world, me));
    return { success: true };
  },

  'DELETE /apis/discovery/search/history/:id': ({ world, me, params }) => {
    // Looks in the caller's own history, so the id of somebody else's entry gets the same 404 as
    // an unknown one.
    const entry = historyOf(world, me).find(({ _id }) => _id === params.id);
    forget(world, [entry ?? refuse(404, 'This search is no longer in your list')]);
    return { success: true };
  },

  'GET /apis/discovery/topics': withInput({ mode: optional(v.picklist(['trending', 'popular'])) }, (call) => {
    const list = visible(call);
    const all = topicsOf(list);
    // Sought among all visible topics, so it can be pinned without trending. If the caller sees no
    // post with this tag, the answer is null.
    const promoted = all.find(({ tag }) => tag === PROMOTED);
    return {
      topics: (call.input.mode === 'popular' ? all : trendingOf(list)).slice(0, limitOf(call.query, 10)),
      promoted: promoted ? { ...promoted, pinned: true } : null,
    };
  }),

  'GET /apis/discovery/hashtags/:tag': (call) => {
    const { world, me } = call;
    const tag = tagIn(call);
    const list = visible(call);
    // Filtering keeps the order of `visible`, so the top posts below are the ones with the most
    // going on.
    const tagged = list.filter((post) => hashtagsOf(post.caption).includes(tag));
    // The zero stands when no visible post has the tag: the spread then adds nothing, and
    // `contributors` and `rising` are absent.
    return {
      posts: 0,
      ...topicsOf(tagged).find((topic) => topic.tag === tag),
      isTrending: trendingOf(list)
        .slice(0, 10)
        .some((topic) => topic.tag === tag),
      isFollowing: discovery(world).followed.has(`${me._id}:${tag}`),
      topPosts: tagged
        .slice(0, 20)
        .map((post) => ({ ...recordOf(world, me, post), myReaction: tallyOf(post, me._id).myReaction })),
    };
  },

  'POST /apis/discovery/hashtags/:tag/follow': (call) => {
    const { followed } = discovery(call.world);
    const key = `${call.me._id}:${tagIn(call)}`;
    // A switch: `delete` is false when the tag wasn't followed, and only then is it added. Calling
    // twice leads back to the start.
    if (!followed.delete(key)) followed.add(key);
    return { isFollowing: followed.has(key) };
  },
};

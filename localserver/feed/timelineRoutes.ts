/*
 * Answers the feed requests: timeline, reels, stories, trending, search, places and
 * recommendations. Most handlers take the posts the caller may see, filter or sort them, and hand
 * them to records, which cuts out a page and turns its posts into replies. The timeline and reels
 * go through surface instead, which remembers in the shared feed state what is left to read and
 * which posts were shown to whom. The events route relies on that memory: an event counts only if
 * surface issued its impression id to the same person before. Views from events and from the view
 * route both end in seen.
 */
import * as v from 'valibot';
import { id, list, numberText, requiredText, withInput } from '../core/input';
import { asMyself, limitOf, pageOf, refuse, type Routes, type SignedCall } from '../core/request';
import { HOUR } from '../core/time';
import { newId, type Person, roomState, userPreview, type World } from '../core/world';
import { allows, followState, relations, suggestions, summaryOf } from '../profile/relations';
import { notify } from '../shell/notifications';
import { hashtagsOf, type Place, type Post } from './model';
import { distance, places, position } from './places';
import { canSee, cardOf, commentCount, feedOf, ownPost, postOf, posts, recordOf, tallyOf } from './posts';

const feed = roomState(() => ({
  /** What is left to read of a list, by cursor. */
  cursors: new Map<string, { userId: string; kind: Post['kind']; rest: Set<string>; expiresAt: number }>(),
  /** Every showing of a post, and what the app told about it. */
  showings: new Map<string, { userId: string; contentId: string }>(),
  eventIds: new Set<string>(),
}));

/** One page of a surface. Its cursor holds for half an hour; new posts don't shift what comes after it. */
function surface(kind: Post['kind']) {
  // Returns the handler for one kind of post, so the timeline and reels share this code but not
  // their cursors, which carry the kind.
  return ({ world, me, query }: SignedCall) => {
    const { cursors, showings } = feed(world);
    const cursor = cursors.get(query.cursor);
    // An unknown cursor fails at the first comparison, as undefined equals no user id, so the
    // parts after it can read cursor without a check.
    const fits = cursor?.userId === me._id && cursor.kind === kind && cursor.expiresAt > Date.now();
    // Asking without a cursor means the first page. One that is unknown, expired, somebody else's
    // or from the other list ends here and doesn't quietly start over.
    if (query.cursor && !fits) refuse(410, 'This list has expired. Please refresh.');
    const now = feedOf(world, me, kind);
    // The feed is read afresh and narrowed to the ids still to come. A post hidden or deleted
    // since then drops out, and a new one isn't in the set, so nothing is shown twice.
    const list = cursor ? now.filter((post) => cursor.rest.has(post._id)) : now;
    // Pages hold 50 posts at most, whatever limit is asked for.
    const limit = Math.min(50, limitOf(query, 10));
    const [rows, rest] = [list.slice(0, limit), list.slice(limit)];
    const nextCursor = rest.length ? newId() : null;
    // Each page gets a cursor of its own and the old one stays valid, so a page can be asked for
    // again. With 120 posts and a limit of 50, the sets left over hold 70 and then 20 ids; the
    // third page leaves none and gets no cursor. The half hour starts anew with every page.
    if (nextCursor)
      cursors.set(nextCursor, {
        userId: me._id,
        kind,
        rest: new Set(rest.map((post) => post._id)),
        expiresAt: Date.now() + HOUR / 2,
      });
    // Position counts from 0 on each page, not through the whole list. Within this callback the
    // name hides the imported position.
    const items = rows.map((post, position) => {
      const impressionId = newId();
      // Has to be stored before the card goes out, since events about unknown impression ids are
      // ignored. The same post shown twice gets two ids.
      showings.set(impressionId, { userId: me._id, contentId: post._id });
      const reason = followState(world, me._id, post.author) === 'following' ? 'following' : 'popular';
      return cardOf(world, me, post, { impressionId, position, reason, score: score(post) });
    });
    return {
      items,
      nextCursor,
      hasMore: !!nextCursor,
      requestId: newId(),
      sessionId: me._id,
      rankerVersion: 'newest-1',
    };
  };
}

/** How much people do with a post, halved with every day of its age. */
function score(post: Post) {
  // A comment weighs as much as three reactions and a share as much as five. For example 10
  // reactions, 4 comments and 2 shares make 10 + 12 + 10 = 32, which is 16 after one day and 8
  // after two. The result is rounded to two decimals.
  const heat = tallyOf(post, '').total + commentCount(post) * 3 + post.shares * 5;
  return Math.round((heat / 2 ** ((Date.now() - post.at) / (24 * HOUR))) * 100) / 100;
}

function reasonsFor(world: World, me: Person, post: Post) {
  const reasons = [
    followState(world, me._id, post.author) === 'following' && 'From someone you follow',
    post.place?.city === me.city && `Near you in ${me.city}`,
    score(post) > 100 && 'Popular now',
  ];
  // Conditions that don't hold leave a falsy entry, and flatMap drops it by spreading an empty
  // list.
  return reasons.flatMap((reason) => reason || []);
}

/**
 * Only the posts of the requested page are turned into records. Fields from more are spread last,
 * so they win over fields of the same name.
 */
const records = ({ world, me, query }: SignedCall, list: Post[], more?: (post: Post) => object) => {
  const { rows, ...page } = pageOf(list, query);
  return { success: true, ...page, items: rows.map((post) => ({ ...recordOf(world, me, post), ...more?.(post) })) };
};

/** Hashtags with the number of posts that carry them, the most used first. */
function hashtags(list: Post[]) {
  const counts = new Map<string, number>();
  for (const post of list) for (const tag of hashtagsOf(post.caption)) counts.set(tag, (counts.get(tag) ?? 0) + 1);
  // The sort is stable, so tags with equal counts keep the order in which they were first met;
  // callers pass the newest posts first.
  return [...counts].sort((a, b) => b[1] - a[1]).map(([tag, count]) => ({ tag, posts: count }));
}

/**
 * Ignores case and the spaces around the query. A text that is missing doesn't match anything.
 */
const matches = (text: string | undefined, query: string | undefined) =>
  !!text?.toLowerCase().includes((query ?? '').trim().toLowerCase());

/**
 * Joining the two lists would put every reel after the other posts, so the result is sorted again
 * by time, newest first. Handlers that only filter it depend on this order.
 */
const visible = ({ world, me }: SignedCall) =>
  [...feedOf(world, me), ...feedOf(world, me, 'Reel')].sort((a, b) => b.at - a.at);

/**
 * The total is counted before the cut: 35 rows with a limit of 20 give a total of 35 and 20 rows.
 */
const listOf = <Row>(rows: Row[], query: Record<string, string>) => ({
  success: true,
  total: rows.length,
  rows: rows.slice(0, limitOf(query, 20)),
});

function storyRings({ world, me }: SignedCall) {
  const { follows } = relations(world);
  // Keeps the caller's own stories and those of people they follow. The reverse matters because
  // the last item of a ring is taken as its latest below; filter has already made a new array, so
  // the list from feedOf isn't disturbed.
  const told = feedOf(world, me, 'Story')
    .filter((post) => post.author === me._id || follows.has(me._id, post.author))
    .reverse();
  // Authors are taken from the stories themselves, so no ring is empty and items.at(-1) exists.
  const rings = [...new Set(told.map((post) => post.author))].map((author) => {
    const items = told.filter((post) => post.author === author);
    // Authors aren't recorded as viewers of their own stories, so without this case their own ring
    // would look unseen for good.
    const unseen = author === me._id ? 0 : items.filter((post) => !post.viewers.has(me._id)).length;
    return {
      user: userPreview(world.person(author)!),
      isMine: author === me._id,
      unseen,
      latest: items.at(-1)!.at,
      items: items.map((post) => recordOf(world, me, post)),
    };
  });
  // The own ring first, then who has something new, the latest first.
  rings.sort(
    (a, b) => Number(b.isMine) - Number(a.isMine) || Number(!!b.unseen) - Number(!!a.unseen) || b.latest - a.latest,
  );
  return { success: true, rings, totalStories: told.length };
}

export const routes: Routes = asMyself({
  'GET /apis/feed/timeline': surface('Post'),
  'GET /apis/feed/reels': surface('Reel'),

  'POST /apis/feed/events': withInput(
    {
      schemaVersion: v.literal(1, 'This app is too old. Please update it.'),
      events: list(
        v.object({ eventId: id, impressionId: id, type: requiredText() }),
        50,
        'Send up to 50 events at once',
      ),
    },
    ({ world, me, input: { events } }) => {
      const { showings, eventIds } = feed(world);
      // Events of showings that this person never had are left out, as are repeats.
      const accepted = events.filter(
        (event) => showings.get(event.impressionId)?.userId === me._id && !eventIds.has(event.eventId),
      );
      for (const event of accepted) {
        eventIds.add(event.eventId);
        // Only impressions count as a view; other types are just remembered by id. The post is
        // taken from the stored showing, not from what the app sends, and the filter above has
        // made sure that the showing exists.
        if (event.type === 'impression') seen(world, me, showings.get(event.impressionId)!.contentId);
      }
      return { success: true, accepted: accepted.length };
    },
  ),

  'GET /apis/feed/home': (call) => records(call, feedOf(call.world, call.me)),

  'GET /apis/feed/foryou': (call) => {
    // Scores depend on the clock, so each is worked out once before sorting. All comparisons then
    // use the same numbers.
    const ranked = visible(call)
      .map((post) => ({ post, score: score(post) }))
      .sort((a, b) => b.score - a.score)
      .map(({ post }) => post);
    return {
      ...records(call, ranked, (post) => ({ score: score(post), reasons: reasonsFor(call.world, call.me, post) })),
      strategy: 'ranked',
    };
  },

  'GET /apis/feed/trending': withInput({ hours: v.optional(numberText(0, 100_000), '24') }, (call) => {
    const limit = limitOf(call.query, 10);
    const since = Date.now() - call.input.hours * HOUR;
    const recent = visible(call).filter((post) => post.at > since);
    // Sorts a copy by reactions alone, without the ageing that score applies. Posts with equal
    // totals stay newest first.
    const hot = [...recent].sort((a, b) => tallyOf(b, '').total - tallyOf(a, '').total);
    // A Set keeps the first mention, so creators stand in the order of their most popular recent
    // post, each of them once.
    const creators = [...new Set(hot.map((post) => post.author))]
      .slice(0, limit)
      .map((id) => summaryOf(call.world.person(id)!));
    return {
      success: true,
      posts: hot.slice(0, limit).map((post) => recordOf(call.world, call.me, post)),
      hashtags: hashtags(recent).slice(0, limit),
      creators,
    };
  }),

  'GET /apis/feed/stories': storyRings,

  'POST /apis/feed/content/:id/view': ({ world, me, params }) => {
    postOf(world, me, params.id);
    // The answer is success even if nothing is counted, as on a second visit or for the author.
    seen(world, me, params.id);
    return { success: true };
  },

  'GET /apis/feed/stories/:id/viewers': ({ world, me, params }) => {
    const post = ownPost(world, me, params.id);
    // A Map keeps the order of insertion and each viewer is entered once, so reversing gives the
    // latest first. Hidden or vanished people are left out here but remain in views, which can
    // therefore be higher than the length of the list.
    const viewers = [...post.viewers].reverse().flatMap(([id, at]) => {
      const person = world.person(id);
      return person && !person.hidden ? { ...summaryOf(person), at: new Date(at).toISOString() } : [];
    });
    return { success: true, viewers, views: post.views };
  },

  'GET /apis/feed/hashtags/search': (call) =>
    listOf(
      hashtags(visible(call)).filter(({ tag }) => matches(tag, call.query.q?.replace(/^#/, ''))),
      call.query,
    ),
  'GET /apis/feed/hashtag/:tag': (call) =>
    records(
      call,
      visible(call).filter((post) => hashtagsOf(post.caption).includes(call.params.tag.toLowerCase())),
    ),
  'GET /apis/feed/places/search': ({ query }) =>
    listOf(
      places.filter((place) => matches(`${place.name} ${place.city}`, query.q)),
      query,
    ),

  'GET /apis/feed/place': (call) =>
    records(
      call,
      visible(call).filter((post) => post.place?.name === call.query.name),
    ),

  'GET /apis/feed/nearby': withInput({ ...position, radiusKm: v.optional(numberText(0, 20_000), '10') }, (call) => {
    const { radiusKm, ...here } = call.input;
    // A post without coordinates is infinitely far away, so even the widest radius leaves it out.
    const away = (post: Post) =>
      post.place?.lng !== undefined && post.place.lat !== undefined
        ? distance(post.place as Required<Place>, here)
        : Infinity;
    return {
      ...records(
        call,
        visible(call).filter((post) => away(post) <= radiusKm),
      ),
      radiusKm,
    };
  }),

  'GET /apis/feed/recommendations/users': ({ world, me, query }) => {
    const { follows } = relations(world);
    return listOf(
      suggestions(world, me).map((person) => {
        // Counts the followers of this person whom the caller follows too. A count of 0 is falsy
        // and so gives no reason.
        const mutual = follows.to(person._id).filter((id) => follows.has(me._id, id)).length;
        const reasons = [
          mutual && `${mutual} people you follow`,
          person.city && person.city === me.city && `Lives in ${person.city}`,
          person.verifiedBadge && 'Verified',
        ];
        return { ...summaryOf(person), reasons: reasons.flatMap((reason) => reason || []) };
      }),
      query,
    );
  },

  'GET /apis/feed/recommendations/posts': (call) =>
    records(
      call,
      visible(call)
        .filter((post) => post.author !== call.me._id && !post.reactions.has(call.me._id))
        .sort((a, b) => score(b) - score(a)),
    ),

  'GET /apis/feed/tagged/:owner': (call) => {
    if (!call.world.person(call.params.owner)) refuse(404, 'This account does not exist');
    return records(
      call,
      visible(call).filter((post) => post.tagged.includes(call.params.owner)),
    );
  },

  'GET /apis/feed/taggable': ({ world, me, query }) => {
    const { follows } = relations(world);
    // A follow in either direction is enough to be listed; the person's own tagging setting is
    // checked afterwards.
    const known = world.people.filter(
      (person) => person !== me && (follows.has(me._id, person._id) || follows.has(person._id, me._id)),
    );
    return listOf(
      known.filter((person) => matches(person.name, query.q) && allows(world, person, me, 'tagging')).map(summaryOf),
      query,
    );
  },

  'GET /apis/feed/search': (call) =>
    records(
      call,
      visible(call).filter((post) => matches(post.caption, call.query.q)),
    ),
});

/** Counts a view once for each person; authors don't count. */
function seen(world: World, me: Person, id: string) {
  const post = posts(world).all.find((one) => one._id === id);
  // Returns without an error, because events can arrive after a post has been deleted or hidden.
  // The check for an earlier view also limits story notifications to one for each viewer.
  if (!post || post.author === me._id || post.viewers.has(me._id) || !canSee(world, me, post)) return;
  post.viewers.set(me._id, Date.now());
  post.views += 1;
  if (post.kind === 'Story') notify(world, post.author, { type: 'story_view', actorId: me._id, postId: id });
}

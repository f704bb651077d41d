/*
 * Lets a signed-in person switch between a personal and a professional account, keep its profile,
 * and read how their posts did. The account routes check first, then write straight onto the
 * person, and answer through the same account function, so that the client sees one shape after
 * each change. The two analytics routes store nothing: they count anew from the world's posts on
 * each request. Drafts and stories are left out of both.
 */
import * as v from 'valibot';
import { isEmail, numberText, text, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import type { Person, World } from '../core/world';
import { commentCount, posts, tallyOf } from '../feed/posts';
import { seedCreator } from './seedCreator';

export const seed = seedCreator;

/**
 * A person without an account type counts as personal, and one without a profile gets four empty
 * texts, so that a form can be filled without checking for missing fields.
 */
const account = (me: Person) => ({
  success: true,
  professional: (me.accountType ?? 'personal') !== 'personal',
  accountType: me.accountType ?? 'personal',
  verifiedBadge: me.verifiedBadge,
  creatorProfile: me.creatorProfile ?? { category: '', contactEmail: '', contactPhone: '', website: '' },
});

/**
 * Shared by the upgrade and the profile route, so both keep the same limits. An empty e-mail
 * address passes, since only one that was typed in is checked.
 */
const creatorProfile = {
  category: text(60),
  contactEmail: v.pipe(
    text(254),
    v.check((email) => !email || isEmail(email), 'That e-mail address looks wrong'),
  ),
  contactPhone: text(40),
  website: text(2000),
};

/**
 * Only a business must have a category; a creator may leave it empty. Call it before writing to
 * the person, so that a refusal changes nothing.
 */
function needCategory(accountType: string, category: string) {
  if (accountType === 'business' && !category) refuse(400, 'A business account needs a category');
}

/** What a person's posts brought in a span of days, measured by when they were posted. */
function figures(world: World, me: Person, days: number) {
  const own = posts(world).all.filter((post) => post.author === me._id && !post.draft && post.kind !== 'Story');
  // Both limits are ages in days: a post counts when it is younger than the first and at least as
  // old as the second. Views and likes are the totals such a post has by now, not what came in
  // during the span.
  const sum = (from: number, to: number) => {
    const within = own.filter(
      (post) => post.at > Date.now() - from * 86_400_000 && post.at <= Date.now() - to * 86_400_000,
    );
    const total = (of: (post: (typeof own)[number]) => number) => within.reduce((all, post) => all + of(post), 0);
    // Saves are kept by person and not on the post, so this goes through the saved sets and counts
    // those that hold the post.
    return {
      published: within.length,
      views: total((post) => post.views),
      likes: total((post) => tallyOf(post, '').total),
      comments: total(commentCount),
      shares: total((post) => post.shares),
      saves: total((post) => [...posts(world).saved.values()].filter((saved) => saved.has(post._id)).length),
    };
  };
  // With 7 days, now covers ages 0 to 7 and before covers 7 to 14, two spans of equal length that
  // can be compared. Infinity puts the lower limit at minus infinity, which lets in posts of any
  // age.
  return {
    now: sum(days, 0),
    before: sum(days * 2, days),
    ever: sum(Infinity, 0),
  };
}

/**
 * Impressions are not counted but estimated from views: 1000 views give 1600.
 */
const IMPRESSIONS = 1.6;

export const routes: Routes = asMyself({
  'GET /apis/creator/account': ({ me }) => account(me),

  'POST /apis/creator/upgrade': withInput(
    { accountType: v.picklist(['creator', 'business'], 'Choose creator or business'), ...creatorProfile },
    ({ me, input: { accountType, ...profile } }) => {
      needCategory(accountType, profile.category);
      me.creatorProfile = profile;
      me.accountType = accountType;
      return { ...account(me), message: 'Your professional account is ready' };
    },
  ),

  'PUT /apis/creator/profile': withInput(creatorProfile, ({ me, input }) => {
    // Asks account rather than the field itself, so that a missing account type is refused like a
    // personal one.
    if (!account(me).professional) refuse(403, 'This is not a professional account');
    needCategory(me.accountType, input.category);
    me.creatorProfile = input;
    return { ...account(me), message: 'Saved' };
  }),

  'POST /apis/creator/downgrade': ({ me }) => {
    // The creator profile stays on the person, so the answer still carries it; a later upgrade
    // replaces it with what is sent then.
    me.accountType = 'personal';
    return account(me);
  },

  'GET /apis/creator/analytics': withInput(
    { days: v.optional(numberText(1, 3650), '7') },
    ({ world, me, input: { days: windowDays } }) => {
      const { now, before, ever } = figures(world, me, windowDays);
      // Growth from 80 to 120 gives 50. When the earlier value is 0 there is no percentage, as
      // dividing by it would give no usable number.
      const change = (value: number, old: number) => ({
        value,
        changePercent: old ? Math.round(((value - old) / old) * 100) : undefined,
      });
      const acts = now.likes + now.comments + now.shares + now.saves;
      // Estimated as well, and the base of the engagement rate: 500 views make a reach of 400, and
      // 30 acts on them give 7.5 percent, rounded to one decimal. Without reach the rate is 0.
      const reach = Math.round(now.views * 0.8);
      return {
        success: true,
        windowDays,
        views: change(now.views, before.views),
        impressions: change(Math.round(now.views * IMPRESSIONS), Math.round(before.views * IMPRESSIONS)),
        reach: { value: reach },
        engagement: {
          likes: now.likes,
          comments: now.comments,
          shares: now.shares,
          saves: now.saves,
          ratePercent: reach ? Math.round((acts / reach) * 1000) / 10 : 0,
        },
        posts: { published: now.published, lifetime: ever.published },
        lifetime: { views: ever.views, impressions: Math.round(ever.views * IMPRESSIONS), likes: ever.likes },
      };
    },
  ),

  'GET /apis/creator/analytics/posts': ({ world, me, query }) => {
    const rows = posts(world)
      .all.filter((post) => post.author === me._id && !post.draft && post.kind !== 'Story')
      .map((post) => ({
        _id: post._id,
        posttype: post.kind,
        title: post.caption,
        thumbnail: post.media[0]?.thumbnail ?? post.media[0]?.url,
        postedAt: new Date(post.at).toISOString(),
        views: post.views,
        engagement: tallyOf(post, '').total + commentCount(post) + post.shares,
      }));
    // Recent keeps the order of the posts list, engagement sorts by that sum, and anything else,
    // also no sort at all, goes by views. The rows are a new array, so sorting leaves the world's
    // list alone.
    if (query.sort !== 'recent')
      rows.sort((a, b) => (query.sort === 'engagement' ? b.engagement - a.engagement : b.views - a.views));
    // Cut only after sorting, or the best posts could end up on a later page.
    const { rows: shown, ...page } = pageOf(rows, query, 10);
    return { success: true, ...page, posts: shown };
  },
});

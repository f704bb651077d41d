/*
 * Works out a group's statistics from its history, its members and its posts, without storing
 * anything. Time is cut into windows of 28 days counted back from now, and within picks the rows
 * of one window for the trends and the rankings alike. A post's score adds up its likes, comments
 * and shares.
 */
import { minutes } from '../core/time';
import { userPreview, type World } from '../core/world';
import type { Post } from '../feed/model';
import { commentCount, tallyOf } from '../feed/posts';
import { postsOf } from './discussion';
import { membersOf, requestsOf } from './members';
import { type Group, iso } from './model';

const WINDOW_DAYS = 28;
const WINDOW = minutes(WINDOW_DAYS * 24 * 60);
const TOP = 5;

/** What happened in the last window, or so many windows before it. */
const within = <Row extends { at: number }>(rows: Row[], before = 0) =>
  rows.filter(({ at }) => Math.floor((Date.now() - at) / WINDOW) === before);

/**
 * With 7 rows in the last window and 4 in the one before, value is 7 and change is 3; fewer than
 * before makes change negative.
 */
const trendOf = (rows: { at: number }[]) => ({
  value: within(rows).length,
  change: within(rows).length - within(rows, 1).length,
});

const only = (history: Group['history'], kind: 'joined' | 'left') => history.filter(({ change }) => change === kind);
const sum = (list: Post[], count: (post: Post) => number) => list.reduce((total, post) => total + count(post), 0);
const likesOf = (post: Post) => tallyOf(post, '').total;
const scoreOf = (post: Post) => likesOf(post) + commentCount(post) + post.shares;

export function insightsOf(world: World, group: Group) {
  const members = membersOf(world, group);
  const published = postsOf(world, group);
  const recent = within(published);
  const active = members.filter(({ person }) => recent.some(({ author }) => author === person._id));
  const joined = trendOf(only(group.history, 'joined'));
  // The divisors are at least 1, so a group without members or recent posts gives 0 rather than
  // NaN. perPost keeps one decimal: a total score of 7 over 3 posts rounds to 23, then gives 2.3.
  return {
    windowDays: WINDOW_DAYS,
    members: {
      total: members.length,
      net: joined.value - within(only(group.history, 'left')).length,
      joined,
      activeShare: Math.round((100 * active.length) / Math.max(1, members.length)),
      pendingRequests: requestsOf(world, group).length,
    },
    posts: { ...trendOf(published), pendingReview: postsOf(world, group, 'pending').length },
    engagement: { perPost: Math.round((10 * sum(recent, scoreOf)) / Math.max(1, recent.length)) / 10 },
  };
}

/**
 * Shifting by four hours before the time is cut off puts 21:00 UTC on the next day.
 */
const dayInTheEmirates = (at: number) => iso(at + minutes(4 * 60)).slice(0, 10);

/** The days on which somebody came or went, the latest first. `total` is what each day ended with. */
export function growthOf(world: World, group: Group) {
  const recent = within(group.history).sort((a, b) => b.at - a.at);
  let next = membersOf(world, group).length;
  return [...new Set(recent.map(({ at }) => dayInTheEmirates(at)))].map((date) => {
    const day = recent.filter(({ at }) => dayInTheEmirates(at) === date);
    const row = { date, joined: only(day, 'joined').length, left: only(day, 'left').length, total: next };
    // Goes back in time by undoing the day: one that ends with 10 after 3 joined and 1 left makes
    // the next, earlier row end with 8.
    next += row.left - row.joined;
    return row;
  });
}

export function contributorsOf(world: World, group: Group) {
  const recent = within(postsOf(world, group));
  return [...new Set(recent.map(({ author }) => author))]
    .map((author) => {
      const theirs = recent.filter((post) => post.author === author);
      // postsOf has left out the posts whose author is gone, so the person is there.
      return { user: userPreview(world.person(author)!), posts: theirs.length, likes: sum(theirs, likesOf) };
    })
    .sort((a, b) => b.posts - a.posts || b.likes - a.likes)
    .slice(0, TOP);
}

/**
 * Equal scores keep the order of postsOf: pinned first, then the newest.
 */
export const topPostsOf = (world: World, group: Group) =>
  within(postsOf(world, group))
    .sort((a, b) => scoreOf(b) - scoreOf(a))
    .slice(0, TOP)
    .map((post) => ({
      _id: post._id,
      caption: post.caption,
      userInfo: userPreview(world.person(post.author)!),
      score: scoreOf(post),
    }));

/*
 * Keeps the posts of a world along with what each person has saved or hidden, and decides who may
 * see what. Calls find their post through postOf or ownPost, which rest on canSee. Answers are
 * built by cardOf or recordOf from the same helpers for reactions, polls, comments and shared
 * posts. New posts enter through publish, which puts them at the front and has announce tell the
 * people concerned. feedOf does not sort, so it depends on the list being kept newest first.
 */
import { refuse } from '../core/request';
import { type Person, roomState, userPreview, type World } from '../core/world';
import { groupShows } from '../groups/rights';
import { allows, blocked, followState, handleOf, inAudience } from '../profile/relations';
import { type NewNotification, notify } from '../shell/notifications';
import { feelings, hashtagsOf, languageOf, type Poll, type Post, STORY_TIME } from './model';
import { seedPosts } from './seed';

/** Everything that people have posted. */
export const posts = roomState((world) => ({
  all: seedPosts(world),
  saved: new Map<string, Set<string>>(),
  hidden: new Map<string, Set<string>>(),
}));

/**
 * Tells whether the id was new to the owner's set. The set is made on first use; for an owner who
 * has one, add returns that same set, so storing it again changes nothing.
 */
export const addTo = (sets: Map<string, Set<string>>, owner: string, id: string) => {
  const set = sets.get(owner) ?? new Set();
  const fresh = !set.has(id);
  sets.set(owner, set.add(id));
  return fresh;
};

/** The people whose handles stand in a text. */
export function mentionsIn(world: World, text: string) {
  const handles = new Set(
    [...text.matchAll(/@([\p{L}\p{N}_.]*[\p{L}\p{N}_])/gu)].map(([, handle]) => handle.toLowerCase()),
  );
  if (!handles.size) return [];
  return world.people
    .filter((person) => handles.has(handleOf(person)))
    .map((person) => ({ ...userPreview(person), handle: handleOf(person) }));
}

/** Whether a person may see a post at all. */
export function canSee(world: World, viewer: Person, post: Post) {
  const author = world.person(post.author);
  // These cases hide a post from everybody, its author included: an author who is unknown or
  // hidden, and a story older than STORY_TIME.
  if (!author || author.hidden || (post.kind === 'Story' && post.at + STORY_TIME < Date.now())) return false;
  // Has to stand before the author test, so that authors too need the group's consent to see what
  // they posted there. The audience of the post plays no part in a group.
  if (post.group) return groupShows(world, viewer._id, post) && !blocked(world, author._id, viewer._id);
  // Lets authors see their own drafts and 'onlyMe' posts, which the checks below would turn away.
  if (author === viewer) return true;
  const area = post.kind === 'Reel' ? 'reels' : post.kind === 'Story' ? 'stories' : 'posts';
  // A post without an audience counts as one for everyone, but the author's setting for this kind
  // of post must allow the viewer as well.
  return (
    !post.draft &&
    post.audience !== 'onlyMe' &&
    allows(world, author, viewer, area) &&
    inAudience(world, author._id, viewer._id, post.audience ?? 'everyone')
  );
}

/** What somebody can be shown, the newest first, without what they have hidden. Groups have lists of their own. */
export function feedOf(world: World, viewer: Person, kind: Post['kind'] = 'Post') {
  const { all, hidden } = posts(world);
  // Drafts are tested here although canSee knows them, because canSee lets authors see their own
  // and a feed should not list those.
  return all.filter(
    (post) =>
      post.kind === kind &&
      !post.draft &&
      !post.group &&
      !hidden.get(viewer._id)?.has(post._id) &&
      canSee(world, viewer, post),
  );
}

/** The post of a call. One that the caller may not see is as good as gone. */
export function postOf(world: World, viewer: Person, id: string) {
  const post = posts(world).all.find((one) => one._id === id);
  if (!post || !canSee(world, viewer, post)) return refuse(404, 'This post is no longer available');
  return post;
}

/**
 * Since postOf comes first, a post that the caller can't see gives 404, and 403 is left for
 * visible posts of other people.
 */
export function ownPost(world: World, me: Person, id: string) {
  const post = postOf(world, me, id);
  return post.author === me._id ? post : refuse(403, 'This is not your post');
}

export function tallyOf(post: Post, viewer: string) {
  // Copied because the loop adds to it and the stored numbers must stay as they are. With 3 likes
  // in otherReactions, and 2 likes and 1 love from known people, the counts are 5 and 1 and the
  // total is 6.
  const counts = { ...post.otherReactions };
  for (const kind of post.reactions.values()) counts[kind] = (counts[kind] ?? 0) + 1;
  return {
    total: Object.values(counts).reduce((sum, count) => sum + count, 0),
    counts,
    myReaction: post.reactions.get(viewer) ?? null,
  };
}

/** Results stay hidden until the viewer has voted or the poll is closed. */
export function pollOf(poll: Poll | undefined, viewer: string) {
  if (!poll) return undefined;
  const voted = [...poll.votes.values()];
  // An option's count is its number without known voters plus the votes in the map. With others of
  // 3 and 1 and one vote for the first, the counts are 4 and 1, which makes 80 and 20 percent.
  const counts = poll.options.map(({ id, others }) => others + voted.filter((vote) => vote === id).length);
  const totalVotes = counts.reduce((sum, count) => sum + count, 0);
  // Here open means that the results are shown, not that voting goes on. The total is sent either
  // way; votes and percentages are null until then. Percentages are rounded one by one, so three
  // equal answers give 33 each, and dividing by at least 1 avoids NaN before the first vote.
  const open = poll.closed || poll.votes.has(viewer);
  return {
    question: poll.question,
    totalVotes,
    closed: poll.closed,
    myVote: poll.votes.get(viewer) ?? null,
    options: poll.options.map(({ id, text }, index) => ({
      id,
      text,
      votes: open ? counts[index] : null,
      percent: open ? Math.round((counts[index] / Math.max(1, totalVotes)) * 100) : null,
    })),
  };
}

/**
 * An unknown id turns into an empty list, which flatMap drops, so the result may be shorter than
 * ids.
 */
const peopleOf = (world: World, ids: string[]) => ids.flatMap((id) => world.person(id) ?? []).map(userPreview);

/** Those of people who have blocked the viewer, or whom the viewer has blocked, are left out. */
export const commentsFor = (world: World, viewer: Person, post: Post) =>
  post.comments.filter((comment) => !blocked(world, viewer._id, comment.author));

/**
 * Asks for the comments alone, so that callers can pass a list already filtered for the viewer.
 * Deleted comments may still stand in the list and are not counted.
 */
export const commentCount = ({ comments }: Pick<Post, 'comments'>) =>
  comments.filter((comment) => !comment.deleted).length;

/**
 * Gives undefined for a post that shares nothing, for an original that has been deleted and for
 * one that this viewer may not see.
 */
function originalOf(world: World, viewer: Person, post: Post) {
  const original = posts(world).all.find((one) => one._id === post.original);
  return original && canSee(world, viewer, original) ? original : undefined;
}

/** A post as the feed surfaces send it. */
export function cardOf(world: World, viewer: Person, post: Post, recommendation?: object): object {
  // canSee turns down posts without a known author, so the assertion holds for posts that came
  // through postOf or feedOf.
  const author = world.person(post.author)!;
  const tally = tallyOf(post, viewer._id);
  const original = originalOf(world, viewer, post);
  // Durations are kept in seconds and sent in milliseconds, so 12 becomes 12000 and a missing one
  // stays missing. The shared post is a card of its own, made by this same function, which stops
  // at a post without a visible original.
  return {
    id: post._id,
    kind: post.kind.toLowerCase(),
    caption: post.caption,
    language: post.language,
    media: post.media.map(({ thumbnail, duration, ...medium }) => ({
      ...medium,
      thumbnailUrl: thumbnail,
      durationMs: duration && duration * 1000,
    })),
    author: {
      id: author._id,
      name: author.name,
      avatarUrl: author.image || undefined,
      verified: author.verifiedBadge,
      accountType: author.accountType ?? 'personal',
    },
    publishedAt: new Date(post.at).toISOString(),
    counts: {
      reactions: tally.total,
      comments: commentCount({ comments: commentsFor(world, viewer, post) }),
      shares: post.shares,
      views: post.views,
    },
    reactionCounts: tally.counts,
    viewer: {
      reaction: tally.myReaction,
      saved: !!posts(world).saved.get(viewer._id)?.has(post._id),
      isOwner: author === viewer,
      followsAuthor: followState(world, viewer._id, author._id) === 'following',
    },
    presentation: {
      feeling: post.feeling && { label: post.feeling, emoji: feelings[post.feeling] },
      taggedUsers: peopleOf(world, post.tagged),
      mentionedUsers: mentionsIn(world, post.caption),
      place: post.place ?? (post.location ? { name: post.location } : undefined),
      poll: pollOf(post.poll, viewer._id),
      background: post.background,
      overlays: post.overlays,
      captions: post.captions,
      sound: post.sound,
      videoSound: post.videoSound,
    },
    sharedPost: original && { card: cardOf(world, viewer, original) },
    recommendation,
  };
}

/** A post as every other address sends it. */
export function recordOf(world: World, viewer: Person, post: Post): Record<string, any> {
  const author = world.person(post.author)!;
  const reactions = tallyOf(post, viewer._id);
  const original = originalOf(world, viewer, post);
  const urls = post.media.map((medium) => medium.url);
  // A reel sends one url, the other kinds a list. The thumbnail is that of the first medium, else
  // the url of the first picture, and a lone video without a thumbnail has none. username is an id
  // at the top, but inside originalPost it is replaced by a preview of the person.
  return {
    _id: post._id,
    posttype: post.kind,
    videoTitle: post.caption,
    caption: post.caption,
    language: post.language ?? null,
    videoUrl: post.kind === 'Reel' ? urls[0] : urls,
    media: post.media.map((medium, order) => ({ ...medium, order })),
    thumbnail: post.media[0]?.thumbnail ?? post.media.find((medium) => medium.type === 'image')?.url,
    isCarousel: post.media.length > 1,
    mediaCount: post.media.length,
    username: author._id,
    userInfo: {
      _id: author._id,
      userid: author._id,
      name: author.name,
      image: author.image,
      verifiedBadge: author.verifiedBadge,
      accountType: author.accountType ?? 'personal',
    },
    xtime: new Date(post.at).toISOString(),
    expiresAt: post.kind === 'Story' ? new Date(post.at + STORY_TIME).toISOString() : undefined,
    likes: reactions.total,
    comments: commentCount({ comments: commentsFor(world, viewer, post) }),
    shares: post.shares,
    views: post.views,
    reactions,
    liked: !!reactions.myReaction,
    saved: !!posts(world).saved.get(viewer._id)?.has(post._id),
    isOwner: author === viewer,
    isViewed: author === viewer || post.viewers.has(viewer._id),
    followStatus: followState(world, viewer._id, author._id) === 'following' ? 'follow' : 'not follow',
    viewer: viewer._id,
    hashtags: hashtagsOf(post.caption),
    feeling: post.feeling && { key: post.feeling, label: post.feeling, emoji: feelings[post.feeling] },
    taggedUsers: peopleOf(world, post.tagged),
    mentionedUsers: mentionsIn(world, post.caption),
    place: post.place,
    location: post.location,
    // Opened by itself, a post of a private group must not wear the globe.
    audience: groupShows(world, '', post) ? post.audience : 'followers',
    groupId: post.group?.id,
    poll: pollOf(post.poll, viewer._id),
    xbackgroundcolor: post.background?.color,
    xfontstyle: post.background?.font,
    xfontsize: post.background?.size,
    xtextalign: post.background?.align,
    textoverlays: post.overlays?.text ?? [],
    emojioverlays: post.overlays?.emoji ?? [],
    effects: post.effects,
    music: post.music,
    captions: post.captions,
    stars: post.stars,
    sound: post.sound,
    videosound: post.videoSound,
    status_draft_publish: post.draft ? 'Draft' : 'Publish',
    isShare: !!post.original,
    // A shared post that is gone leaves an entry without it.
    sharepost: post.original
      ? [
          {
            originalPost: original && {
              ...recordOf(world, viewer, original),
              username: userPreview(world.person(original.author)!),
            },
          },
        ]
      : [],
  };
}

/** Only people who allow it can be tagged. */
export const taggable = (world: World, me: Person, ids: string[]) =>
  ids.flatMap((id) => {
    const person = world.person(id);
    // The empty list makes flatMap skip this person, so unknown ids and people who don't allow it
    // drop out without an error.
    return person && allows(world, person, me, 'tagging') ? person._id : [];
  });

/** Puts a new post at the top of everything. */
export function publish(world: World, post: Post) {
  // One of these is enough for a post. A caption of spaces counts as nothing, and so do a
  // background, music or effects by themselves.
  const empty =
    !post.caption.trim() && !post.media.length && !post.feeling && !post.poll && !post.original && !post.place;
  if (empty) refuse(400, 'Write something or add a picture');
  post.language = languageOf(post.caption);
  // Stands after the refusal, so an empty post never reaches the list.
  posts(world).all.unshift(post);
  // A draft, or a post still pending in its group, is stored without telling anybody.
  if (!post.draft && !post.group?.pending) announce(world, post);
  return post;
}

/** A notification quotes its post or comment, so nobody gets one from a group that they can't look into. */
export function tellAbout(world: World, post: Post, userId: string, news: NewNotification) {
  if (groupShows(world, userId, post)) notify(world, userId, { postId: post._id, ...news });
}

/** Tells those who are tagged or mentioned in a post. */
export function announce(world: World, post: Post) {
  // mentionsIn picks from the list of people, so naming somebody twice in a caption tells them
  // once. Somebody both tagged and mentioned is passed on for each of the two.
  const news = { actorId: post.author, preview: post.caption };
  for (const id of post.tagged) tellAbout(world, post, id, { type: 'tag', ...news });
  for (const { _id } of mentionsIn(world, post.caption))
    tellAbout(world, post, _id, { type: post.kind === 'Story' ? 'mention_story' : 'mention_post', ...news });
}

/*
 * Handles what people do with a post: react, comment, like a comment, share, and look up people to
 * mention. Handlers for a post first fetch it through postOf with the current person, then change
 * its reactions, comments or share count in place, so later requests see the change in the same
 * objects. Checks that can refuse come before the change, and notifications follow it. Answers are
 * built anew for the person asking, since fields such as isLiked and isMine depend on who that is.
 */
import * as v from 'valibot';
import { id, LONG_TEXT, optional, requiredText, text, withInput } from '../core/input';
import { asMyself, limitOf, refuse, type Routes } from '../core/request';
import { newId, type Person, userPreview, type World } from '../core/world';
import { groupShows } from '../groups/rights';
import { allows, handleOf, relations, summaryOf } from '../profile/relations';
import type { NewNotification } from '../shell/notifications';
import { blankPost, type Comment, languageOf, type Post, reactionKinds } from './model';
import { commentsFor, mentionsIn, postOf, posts, publish, recordOf, tallyOf, tellAbout } from './posts';

/** Tells the author of a post what somebody did with it. */
function tellAuthor(world: World, me: Person, post: Post, news: NewNotification) {
  // The news is spread last, so a field it carries wins over the defaults here. The picture is the
  // first medium's thumbnail, else the address of the first image; a post with neither sends
  // undefined.
  tellAbout(world, post, post.author, {
    actorId: me._id,
    thumbnail: post.media[0]?.thumbnail ?? post.media.find(({ type }) => type === 'image')?.url,
    ...news,
  });
}

const react = withInput(
  { type: v.picklist(reactionKinds, 'There is no such reaction') },
  ({ world, me, params, input }) => {
    const post = postOf(world, me, params.id);
    const kind = input.type;
    // The same one again takes it back.
    const before = post.reactions.get(me._id);
    // The map holds one reaction per person, so choosing another kind replaces the old one and the
    // tally never counts someone twice.
    if (before === kind) post.reactions.delete(me._id);
    else post.reactions.set(me._id, kind);
    // Only a first reaction is announced: going from like to love stays silent, but taking a like
    // back and giving it again tells the author once more.
    if (!before) tellAuthor(world, me, post, { type: 'like', reactionType: kind });
    return tallyOf(post, me._id);
  },
);

/**
 * Replies are converted by the same function without a list of their own, so the nesting ends
 * after one level.
 */
function commentOf(world: World, me: Person, comment: Comment, replies?: Comment[]): object {
  const author = world.person(comment.author);
  const answered = world.person(comment.replyTo);
  return {
    _id: comment._id,
    author: author && userPreview(author),
    message: comment.deleted ? '' : comment.message,
    mentions: mentionsIn(world, comment.message),
    language: comment.language,
    timestamp: new Date(comment.at).toISOString(),
    likes: comment.likes.size + comment.otherLikes,
    isLiked: comment.likes.has(me._id),
    isMine: comment.author === me._id,
    deleted: !!comment.deleted,
    legacy: !!comment.legacy,
    replyTo: answered && { _id: answered._id, name: answered.name },
    parentId: comment.parentId,
    replies: replies?.map((reply) => commentOf(world, me, reply)),
  };
}

function commentIn(post: Post, commentId: string) {
  // A deleted comment counts as missing, so it can't be answered, liked or deleted a second time.
  const comment = post.comments.find((one) => one._id === commentId && !one.deleted);
  return comment ?? refuse(404, 'This comment is no longer there');
}

export const routes: Routes = asMyself({
  'POST /apis/engagement/posts/:id/react': react,

  'DELETE /apis/engagement/posts/:id/react': ({ world, me, params }) => {
    const post = postOf(world, me, params.id);
    // Unlike the POST route this never toggles: repeating it, or calling it without a reaction,
    // changes nothing.
    post.reactions.delete(me._id);
    return tallyOf(post, me._id);
  },

  'GET /apis/engagement/mentions/suggest': ({ world, me, query }) => {
    const wanted = (query.q ?? '').toLowerCase();
    const { follows } = relations(world);
    // The search matches the start of the handle or of any word in the name: for Ann Lee, "le"
    // fits but "ee" does not. With no query, everyone who allows mentions fits.
    const fitting = world.people.filter(
      (person) =>
        person !== me &&
        allows(world, person, me, 'mentions') &&
        [handleOf(person), ...person.name.toLowerCase().split(/\s+/)].some((word) => word.startsWith(wanted)),
    );
    const known = (person: Person) => Number(follows.has(me._id, person._id));
    const users = fitting.sort((a, b) => known(b) - known(a)).slice(0, limitOf(query, 6));
    return { users: users.map((person) => ({ ...summaryOf(person), handle: handleOf(person) })) };
  },

  'GET /apis/engagement/posts/:id/comments': ({ world, me, params, query }) => {
    const shown = commentsFor(world, me, postOf(world, me, params.id));
    const answersTo = (comment: Comment) =>
      shown.filter((one) => one.parentId === comment._id).sort((a, b) => a.at - b.at);
    // A deleted comment keeps its place only as long as it holds answers.
    const threads = shown
      .filter((comment) => !comment.parentId && (!comment.deleted || answersTo(comment).length))
      .sort((a, b) => b.at - a.at);
    // Threads run newest first, their answers oldest first. The negative slice keeps the latest
    // answers: of 14, the default 10 returns the 5th to the 14th. A value of 0 or one that isn't a
    // number also falls back to 10.
    const comments = threads
      .slice(0, limitOf(query, 50))
      .map((comment) => commentOf(world, me, comment, answersTo(comment).slice(-(Number(query.replies) || 10))));
    // The total counts threads before the limit is applied, and leaves answers out.
    return { comments, total: threads.length };
  },

  'POST /apis/engagement/posts/:id/comments': withInput(
    {
      message: v.message(requiredText('Write something first', 2000), 'That comment is too long'),
      parentId: optional(id),
    },
    ({ world, me, params, input }) => {
      const post = postOf(world, me, params.id);
      const { message } = input;
      // In a group post the author's own comment setting is not consulted.
      if (!post.group && !allows(world, world.person(post.author)!, me, 'comments'))
        refuse(403, 'Only some people can comment here');
      // Threads stay one level deep. Answering reply R in thread T stores T as parentId and R's
      // author as replyTo, so the new comment sits beside R, not under it.
      const answered = input.parentId ? commentIn(post, input.parentId) : undefined;
      if (answered?.legacy) refuse(403, 'This comment can’t be answered');
      const comment: Comment = {
        _id: newId(),
        author: me._id,
        message,
        language: languageOf(message),
        at: Date.now(),
        likes: new Set(),
        otherLikes: 0,
        parentId: answered && (answered.parentId ?? answered._id),
        replyTo: answered?.author,
      };
      post.comments.push(comment);
      const news = { commentId: comment._id, preview: message };
      if (answered && answered.author !== post.author)
        tellAbout(world, post, answered.author, { type: 'reply', actorId: me._id, ...news });
      // The post's author gets one notice per comment: a reply if their own comment was answered,
      // otherwise a plain comment. That is why the branch above skips them.
      tellAuthor(world, me, post, { type: answered?.author === post.author ? 'reply' : 'comment', ...news });
      // Whoever was already told as author or as the person answered gets no second notice for
      // being mentioned.
      for (const { _id } of mentionsIn(world, message)) {
        if (_id !== post.author && _id !== answered?.author)
          tellAbout(world, post, _id, { type: 'mention_comment', actorId: me._id, ...news });
      }
      return { comment: commentOf(world, me, comment, []) };
    },
  ),

  'POST /apis/engagement/posts/:id/comments/:comment/like': ({ world, me, params }) => {
    const post = postOf(world, me, params.id);
    const comment = commentIn(post, params.comment);
    if (comment.legacy) refuse(403, 'This comment can’t be liked');
    // Set.delete returns true when the like was there, so one call both takes it back and tells
    // which way the toggle goes.
    const liked = !comment.likes.delete(me._id);
    if (liked) {
      comment.likes.add(me._id);
      tellAbout(world, post, comment.author, {
        type: 'comment_like',
        actorId: me._id,
        commentId: comment._id,
        preview: comment.message,
      });
    }
    return { likes: comment.likes.size + comment.otherLikes, liked };
  },

  'DELETE /apis/engagement/posts/:id/comments/:comment': ({ world, me, params }) => {
    const post = postOf(world, me, params.id);
    const comment = commentIn(post, params.comment);
    if (comment.author !== me._id) refuse(403, 'This is not your comment');
    comment.deleted = true;
    // A reply can go entirely because no parentId ever points to one. A top-level comment must
    // stay in the list, marked as deleted, or its answers would lose their thread.
    if (comment.parentId) post.comments.splice(post.comments.indexOf(comment), 1);
    return { success: true };
  },

  'POST /apis/engagement/posts/:id/share': withInput({ text: text(LONG_TEXT) }, ({ world, me, params, input }) => {
    const post = postOf(world, me, params.id);
    // Only what a stranger could see too.
    if (post.audience || !groupShows(world, '', post)) refuse(403, 'This post can’t be shared');
    // Sharing a shared post passes on what stands in it.
    const original = posts(world).all.find((one) => one._id === post.original) ?? post;
    const repost = publish(world, {
      ...blankPost(me._id),
      caption: input.text,
      original: original._id,
    });
    post.shares += 1;
    tellAuthor(world, me, post, { type: 'share' });
    return { data: { repost: recordOf(world, me, repost), shares: post.shares } };
  }),
});

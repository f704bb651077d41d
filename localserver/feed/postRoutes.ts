/*
 * Handles the calls that create, read, edit, tag, delete and save posts and that vote in or close
 * their polls. A handler for an existing post first fetches it through postOf or ownPost, which
 * end the call with refuse when the caller has no right to it. It then changes the stored object
 * in place, so there is no separate step of saving, and mostly answers with recordOf or pollOf.
 */
import * as v from 'valibot';
import { id, list, LONG_TEXT, optional, text, withInput } from '../core/input';
import { asMyself, refuse, type Routes, type SignedCall } from '../core/request';
import { storyMusic } from '../reels/music';
import { blankPost, languageOf, type Poll } from './model';
import { SentFeeling, SentMedia, SentPlace, SentPoll } from './postFields';
import { addTo, ownPost, pollOf, postOf, posts, publish, recordOf, taggable } from './posts';

/**
 * Option ids are positions counted from 1, as strings, so the first answer is '1'. The vote route
 * compares the sent choice with these ids.
 */
const newPoll = ({ question, options }: v.InferOutput<typeof SentPoll>): Poll => ({
  question,
  closed: false,
  votes: new Map(),
  options: options.map((option, index) => ({ id: String(index + 1), text: option.text, others: 0 })),
});

/**
 * Left out, it publishes a new post but leaves an edited one as it was.
 */
const status = optional(v.picklist(['Draft', 'Publish']));

/**
 * Media that are null or missing become an empty list, because publish reads the length.
 */
const newPost = {
  posttype: v.picklist(['Post', 'Story', 'Reel'], 'Say whether this is a post, a reel or a story'),
  caption: text(LONG_TEXT),
  media: v.nullish(SentMedia, []),
  xbackgroundcolor: text(),
  place: optional(SentPlace),
  poll: optional(SentPoll),
  feeling: optional(SentFeeling),
  music: optional(v.object({ id })),
  effects: optional(v.object({ filterName: text() })),
  status_draft_publish: status,
};

function removePost({ world, me, params }: SignedCall) {
  const post = ownPost(world, me, params.id);
  const { all } = posts(world);
  // ownPost returns the very object that stands in this array, so indexOf finds it. A copy would
  // give -1, and splice would then take out the last post. Shares of the deleted post keep its id,
  // for which originalOf finds nothing from now on.
  all.splice(all.indexOf(post), 1);
  return { success: true, message: 'Deleted' };
}

export const routes: Routes = asMyself(
  {
    'POST /apis/feed/posts': withInput(newPost, ({ world, me, input }) => {
      // The blank post is spread first so that the sent fields replace its defaults. publish may
      // still refuse the result when it holds nothing to show.
      const post = publish(world, {
        ...blankPost(me._id, input.posttype),
        caption: input.caption,
        media: input.media,
        background: input.xbackgroundcolor ? { color: input.xbackgroundcolor } : undefined,
        place: input.place,
        poll: input.poll && newPoll(input.poll),
        feeling: input.feeling?.key,
        music: input.music && storyMusic(input.music.id),
        effects: input.effects?.filterName ? input.effects : undefined,
        draft: input.status_draft_publish === 'Draft',
      });
      return { success: true, message: 'Posted', item: recordOf(world, me, post) };
    }),

    'GET /apis/feed/posts/:id': ({ world, me, params }) => ({
      success: true,
      item: recordOf(world, me, postOf(world, me, params.id)),
    }),

    'PUT /apis/feed/posts/:id': withInput(
      { caption: optional(text(LONG_TEXT)), status_draft_publish: status },
      ({ world, me, params, input }) => {
        const post = ownPost(world, me, params.id);
        // Its words may have been approved by the staff.
        if (post.group) refuse(403, 'A post in a group can’t be edited');
        // Caption and language change together, since the language is worked out from the words.
        // The comparison with undefined tells a caption that was not sent from one that was sent
        // empty.
        if (input.caption !== undefined)
          Object.assign(post, { caption: input.caption, language: languageOf(input.caption) });
        if (input.status_draft_publish !== undefined) post.draft = input.status_draft_publish === 'Draft';
        return { success: true, message: 'Saved', item: recordOf(world, me, post) };
      },
    ),

    'POST /apis/feed/posts/:id/tags': withInput(
      { userIds: list(id, 100, 'Say whom you want to tag') },
      ({ world, me, params, input }) => {
        const post = ownPost(world, me, params.id);
        // Replaces the earlier tags instead of adding to them.
        post.tagged = taggable(world, me, input.userIds);
        return { success: true, item: recordOf(world, me, post) };
      },
    ),

    'POST /apis/feed/posts/:id/poll/vote': withInput(
      { optionIds: list(id, 1, 'Choose one of the answers') },
      ({ world, me, params, input }) => {
        // postOf and not ownPost, as whoever can see the post may vote.
        const { poll } = postOf(world, me, params.id);
        if (!poll) return refuse(404, 'This post has no poll');
        if (poll.closed) refuse(409, 'This poll is closed');
        const [choice] = input.optionIds;
        if (!poll.options.some((option) => option.id === choice)) refuse(400, 'Choose one of the answers');
        // Keyed by the voter, so a second vote replaces the first and nobody counts twice.
        poll.votes.set(me._id, choice);
        // The vote has to be in the map by now, because pollOf shows the results only to those who
        // have voted.
        return { success: true, poll: pollOf(poll, me._id) };
      },
    ),

    'POST /apis/feed/posts/:id/poll/close': ({ world, me, params }) => {
      const { poll } = ownPost(world, me, params.id);
      if (!poll) return refuse(404, 'This post has no poll');
      // From here on votes are refused with 409, and pollOf shows the counts to every viewer.
      // Closing a closed poll changes nothing.
      poll.closed = true;
      return { success: true, poll: pollOf(poll, me._id) };
    },

    'DELETE /apis/posting/posts/:id': removePost,

    'GET /apis/postreel/post/:id': ({ world, me, params }) => ({
      post: recordOf(world, me, postOf(world, me, params.id)),
    }),

    'POST /apis/reel/addSavepost': withInput({ reelid: id }, ({ world, me, input }) => {
      const post = postOf(world, me, input.reelid);
      // Saving twice is no error: addTo reports whether the id was new, and only the message
      // differs.
      return { success: true, message: addTo(posts(world).saved, me._id, post._id) ? 'Saved' : 'Already saved' };
    }),
  },
  'username',
);

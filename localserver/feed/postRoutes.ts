import { asMyself, refuse, type Routes, type SignedCall } from '../core/request';
import { blankPost, feelings, languageOf, type Place, type Post } from './model';
import { addTo, mediaOf, ownPost, pollOf, postOf, posts, publish, recordOf, taggable } from './posts';

function pollFrom(sent: { question?: unknown; options?: { text?: unknown }[] } | undefined): Post['poll'] {
  if (!sent) return undefined;
  const texts = Array.isArray(sent.options) ? sent.options.map((option) => String(option?.text ?? '').trim()) : [];
  if (!String(sent.question ?? '').trim() || texts.length < 2 || texts.length > 10 || texts.some((text) => !text))
    return refuse(400, 'A poll needs a question and two to ten answers');
  return {
    question: String(sent.question),
    closed: false,
    votes: new Map(),
    options: texts.map((text, index) => ({ id: String(index + 1), text, others: 0 })),
  };
}

function placeFrom(sent: Place | undefined): Place | undefined {
  if (!sent) return undefined;
  if (!String(sent.name ?? '').trim()) return refuse(400, 'That place has no name');
  const { name, city, country, lng, lat } = sent;
  return { name, city, country, lng, lat };
}

function removePost({ world, me, params }: SignedCall) {
  const post = ownPost(world, me, params.id);
  const { all } = posts(world);
  all.splice(all.indexOf(post), 1);
  return { success: true, message: 'Deleted' };
}

export const routes: Routes = asMyself(
  {
    'POST /apis/feed/posts': ({ world, me, body }) => {
      if (!['Post', 'Story', 'Reel'].includes(body.posttype))
        refuse(400, 'Say whether this is a post, a reel or a story');
      if (body.feeling && !feelings[body.feeling.key]) refuse(400, 'There is no such feeling');
      const post = publish(world, {
        ...blankPost(me._id, body.posttype),
        caption: String(body.caption ?? ''),
        media: mediaOf(body.media),
        background: body.xbackgroundcolor ? { color: String(body.xbackgroundcolor) } : undefined,
        place: placeFrom(body.place),
        poll: pollFrom(body.poll),
        feeling: body.feeling?.key,
        effects: body.effects?.filterName ? { filterName: String(body.effects.filterName) } : undefined,
        draft: body.status_draft_publish === 'Draft',
      });
      return { success: true, message: 'Posted', item: recordOf(world, me, post) };
    },

    'GET /apis/feed/posts/:id': ({ world, me, params }) => ({
      success: true,
      item: recordOf(world, me, postOf(world, me, params.id)),
    }),

    'PUT /apis/feed/posts/:id': ({ world, me, params, body }) => {
      const post = ownPost(world, me, params.id);
      if (body.caption !== undefined)
        Object.assign(post, { caption: String(body.caption), language: languageOf(String(body.caption)) });
      if (body.status_draft_publish !== undefined) post.draft = body.status_draft_publish === 'Draft';
      return { success: true, message: 'Saved', item: recordOf(world, me, post) };
    },

    'POST /apis/feed/posts/:id/tags': ({ world, me, params, body }) => {
      const post = ownPost(world, me, params.id);
      if (!Array.isArray(body.userIds)) refuse(400, 'Say whom you want to tag');
      post.tagged = taggable(world, me, body.userIds);
      return { success: true, item: recordOf(world, me, post) };
    },

    'POST /apis/feed/posts/:id/poll/vote': ({ world, me, params, body }) => {
      const { poll } = postOf(world, me, params.id);
      if (!poll) return refuse(404, 'This post has no poll');
      if (poll.closed) refuse(409, 'This poll is closed');
      const [choice] = Array.isArray(body.optionIds) ? body.optionIds : [];
      if (body.optionIds?.length !== 1 || !poll.options.some((option) => option.id === choice))
        refuse(400, 'Choose one of the answers');
      poll.votes.set(me._id, choice);
      return { success: true, poll: pollOf(poll, me._id) };
    },

    'POST /apis/feed/posts/:id/poll/close': ({ world, me, params }) => {
      const { poll } = ownPost(world, me, params.id);
      if (!poll) return refuse(404, 'This post has no poll');
      poll.closed = true;
      return { success: true, poll: pollOf(poll, me._id) };
    },

    'DELETE /apis/posting/posts/:id': removePost,

    'GET /apis/postreel/post/:id': ({ world, me, params }) => ({
      post: recordOf(world, me, postOf(world, me, params.id)),
    }),

    'POST /apis/reel/addSavepost': ({ world, me, body }) => {
      const post = postOf(world, me, body.reelid);
      return { success: true, message: addTo(posts(world).saved, me._id, post._id) ? 'Saved' : 'Already saved' };
    },
  },
  'username',
);

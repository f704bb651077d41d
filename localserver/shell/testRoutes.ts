/*
 * Lets a test cause a notification by hand, sent through the same notify as real ones.
 */
import { id, integer, LONG_TEXT, optional, requiredText, text, withInput } from '../core/input';
import type { OpenRoutes } from '../core/request';
import { personOf } from '../core/testControls';
import { notify } from './notifications';

export const openRoutes: OpenRoutes = {
  /** Somebody gets a notification. */
  'POST /test/notify': withInput(
    {
      to: id,
      actor: optional(id),
      type: requiredText('Say which type'),
      others: optional(integer(0, 1e9)),
      preview: optional(text(LONG_TEXT)),
      reactionType: optional(text()),
      thumbnail: optional(text()),
      postId: optional(id),
      commentId: optional(id),
      groupId: optional(id),
      streamId: optional(id),
    },
    ({ world, input: { to, actor, ...news } }) => {
      // Without an actor the row is a notice of the system. Naming the same person as sender and
      // recipient gives nothing, since notify drops people's own doings.
      notify(world, personOf(world, to)._id, { ...news, actorId: actor && personOf(world, actor)._id });
    },
  ),
};

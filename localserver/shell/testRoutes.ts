import { type OpenRoutes, refuse } from '../core/request';
import { personOf } from '../core/testControls';
import { notify } from './notifications';

export const openRoutes: OpenRoutes = {
  /** Somebody gets a notification. */
  'POST /test/notify': ({ world, body: { to, actor, ...news } }) => {
    if (typeof news.type !== 'string') refuse(400, 'Say which type');
    notify(world, personOf(world, to)._id, { ...news, type: news.type, actorId: actor && personOf(world, actor)._id });
  },
};

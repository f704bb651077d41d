import type { OpenRoutes } from '../core/request';
import { personOf } from '../core/testControls';
import { ring } from './calls';
import { deliver } from './messages';

export const openRoutes: OpenRoutes = {
  /** Somebody writes a message. */
  'POST /test/message': ({ world, body }) => ({
    message: deliver(world, personOf(world, body.from), personOf(world, body.to), {
      text: String(body.text ?? 'Hello!'),
      group: body.groupId,
    }),
  }),

  /** Somebody rings. */
  'POST /test/call': ({ world, body }) => ({
    call: ring(world, personOf(world, body.from), personOf(world, body.to), body.kind === 'video' ? 'video' : 'audio'),
  }),
};

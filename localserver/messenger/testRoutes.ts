import * as v from 'valibot';
import { id, LONG_TEXT, optional, text, withInput } from '../core/input';
import type { OpenRoutes } from '../core/request';
import { personOf } from '../core/testControls';
import { ring } from './calls';
import { deliver } from './messages';

export const openRoutes: OpenRoutes = {
  /** Somebody writes a message. */
  'POST /test/message': withInput(
    { from: id, to: id, text: text(LONG_TEXT), groupId: optional(id) },
    ({ world, input }) => ({
      message: deliver(world, personOf(world, input.from), personOf(world, input.to), {
        text: input.text || 'Hello!',
        group: input.groupId,
      }),
    }),
  ),

  /** Somebody rings. */
  'POST /test/call': withInput(
    { from: id, to: id, kind: v.optional(v.picklist(['audio', 'video']), 'audio') },
    ({ world, input }) => ({
      call: ring(world, personOf(world, input.from), personOf(world, input.to), input.kind),
    }),
  ),
};

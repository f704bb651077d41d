import * as v from 'valibot';
import { id, LONG_TEXT, optional, text, withInput } from '../core/input';
import type { OpenRoutes } from '../core/request';
import { personOf } from '../core/testControls';
import { ring } from './calls';
import { groupChat } from './conversations';
import { addMessage, deliver } from './messages';

export const openRoutes: OpenRoutes = {
  /** Somebody writes a message, `to` a person or in the group `groupId`. */
  'POST /test/message': withInput(
    { from: id, to: text(), text: text(LONG_TEXT), groupId: optional(id) },
    ({ world, input }) => {
      const from = personOf(world, input.from);
      const written = { text: input.text || 'Hello!' };
      return {
        message: input.groupId
          ? addMessage(world, from, groupChat(world, from, input.groupId), written)
          : deliver(world, from, personOf(world, input.to), written),
      };
    },
  ),

  /** Somebody rings. */
  'POST /test/call': withInput(
    { from: id, to: id, kind: v.optional(v.picklist(['audio', 'video']), 'audio') },
    ({ world, input }) => ({
      call: ring(world, personOf(world, input.from), personOf(world, input.to), input.kind),
    }),
  ),
};

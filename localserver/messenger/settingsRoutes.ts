import * as v from 'valibot';
import { optional, withInput } from '../core/input';
import type { Routes } from '../core/request';
import { tellWhoIsOnline } from './presence';
import { sections, settingsOf } from './settings';

export const routes: Routes = {
  'GET /apis/messaging/settings': ({ world, me }) => ({ settings: settingsOf(world, me._id) }),

  'PATCH /apis/messaging/settings': withInput(
    {
      privacy: optional(v.partial(sections.privacy)),
      chats: optional(v.partial(sections.chats)),
      notifications: optional(v.partial(sections.notifications)),
      storage: optional(v.partial(sections.storage)),
    },
    ({ world, me, input }) => {
      const settings = settingsOf(world, me._id);
      for (const name of Object.keys(sections) as (keyof typeof sections)[]) Object.assign(settings[name], input[name]);
      if (input.privacy?.lastSeen) tellWhoIsOnline(world);
      return { settings };
    },
  ),
};

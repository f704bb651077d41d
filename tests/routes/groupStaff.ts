import { seededGroup } from '../../localserver/groups/seed';
import type { Visits } from './visit';

export const visits: Visits = {
  GroupAdmin: {
    params: () => ({ groupId: seededGroup('Sunrise Runners') }),
    presses: [['Members', 'Moderator'], ['Settings'], ['Insights']],
  },
};

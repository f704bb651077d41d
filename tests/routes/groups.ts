import type { World } from '../../localserver/core/world';
import { summaryOf } from '../../localserver/groups/members';
import { groups } from '../../localserver/groups/model';
import { seededGroup } from '../../localserver/groups/seed';
import type { Visits } from './visit';

function withGroup(world: World, words: string) {
  const groupId = seededGroup(words);
  return { groupId, group: summaryOf(world, groups(world).get(groupId)!, world.people[0]._id) };
}

export const visits: Visits = {
  Groups: { presses: [['Discover']] },
  GroupScreen: {
    params: () => ({ groupId: seededGroup('Runners') }),
    presses: [['About', 'Members', 'Events', 'Create event'], ['Invite']],
  },
  GroupComposer: { params: (world) => withGroup(world, 'Street Photography') },
};

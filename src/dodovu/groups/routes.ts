import type { RouteRow } from '#/core/navigation/route';
import type { DodovuGroup } from './records';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Groups: undefined;
      /** `group` is drawn at once, while the whole record loads. */
      GroupScreen: { groupId: string; group?: DodovuGroup; tab?: 'events' };
      GroupComposer: { groupId: string; group?: DodovuGroup };
      GroupAdmin: { groupId: string; group?: DodovuGroup };
      CreateDodovuGroup: undefined;
    }
  }
}

export const routes: RouteRow[] = [
  { name: 'Groups', screen: () => import('./home/GroupsHome'), bar: true },
  { name: 'GroupScreen', screen: () => import('./group/GroupScreen'), bar: true, keep: true, id: 'groupId' },
  { name: 'GroupComposer', screen: () => import('./compose/GroupComposer'), keep: true },
  { name: 'CreateDodovuGroup', screen: () => import('./create/CreateDodovuGroup'), keep: true },
  { name: 'GroupAdmin', screen: () => import('./staff/GroupAdmin'), keep: true, id: 'groupId' },
];

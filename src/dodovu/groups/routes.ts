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

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'Groups', screen: placeholder, bar: true },
  { name: 'GroupScreen', screen: placeholder, bar: true, id: 'groupId' },
  { name: 'GroupComposer', screen: placeholder, keep: true },
  { name: 'CreateDodovuGroup', screen: placeholder, keep: true },

  { name: 'GroupAdmin', screen: placeholder, keep: true, id: 'groupId' },
];

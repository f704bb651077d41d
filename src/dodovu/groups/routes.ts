import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Groups: object | undefined;
      GroupScreen: object | undefined;
      GroupComposer: object | undefined;
      GroupAdmin: object | undefined;
      CreateDodovuGroup: object | undefined;
    }
  }
}

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'Groups', screen: placeholder, bar: true },
  { name: 'GroupScreen', screen: placeholder, bar: true },
  { name: 'GroupComposer', screen: placeholder, keep: true },
  { name: 'GroupAdmin', screen: placeholder },
  { name: 'CreateDodovuGroup', screen: placeholder },
];

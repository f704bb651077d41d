import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      HomeScreen: undefined;
      NotificationPage: object | undefined;
      NotificationSettings: object | undefined;
      Details: { itemId?: string } | undefined;
    }
  }
}

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'HomeScreen', screen: () => import('./hub/HomeScreen'), options: { gestureEnabled: false } },
  { name: 'NotificationPage', screen: placeholder, bar: true },
  { name: 'NotificationSettings', screen: placeholder, bar: true },
  { name: 'Details', screen: () => import('./Details'), options: { headerShown: true } },
];

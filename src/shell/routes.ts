import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      HomeScreen: undefined;
      NotificationPage: undefined;
      NotificationSettings: undefined;
      Details: { itemId?: string } | undefined;
    }
  }
}

export const routes: RouteRow[] = [
  { name: 'HomeScreen', screen: () => import('./hub/HomeScreen'), options: { gestureEnabled: false } },
  { name: 'NotificationPage', screen: () => import('./notifications/NotificationPage'), bar: true },
  { name: 'NotificationSettings', screen: () => import('./notifications/NotificationSettings'), bar: true },
  { name: 'Details', screen: () => import('./Details'), options: { headerShown: true } },
];

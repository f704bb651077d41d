import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      HomeScreen: object | undefined;
      NotificationPage: object | undefined;
      NotificationSettings: object | undefined;
      Details: object | undefined;
    }
  }
}

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'HomeScreen', screen: placeholder, options: { gestureEnabled: false } },
  { name: 'NotificationPage', screen: () => import('./notifications/NotificationPage'), bar: true },
  { name: 'NotificationSettings', screen: () => import('./notifications/NotificationSettings'), bar: true },
  { name: 'Details', screen: placeholder, options: { headerShown: true } },
];

import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      MyProfile: object | undefined;
      MyWall: object | undefined;
      UserProfile: object | undefined;
      SettingDodovu: object | undefined;
      AccountPrivacy: object | undefined;
      SavedReelsScreen: object | undefined;
      PeopleList: object | undefined;
      CurrentUserFollowers: object | undefined;
      CurrentUserFollowering: object | undefined;
      Profile: object | undefined;
      EditProfile: object | undefined;
      GalleryScreen: object | undefined;
      DashboardSearch: object | undefined;
      FindFriends: object | undefined;
      FindFriendsContacts: object | undefined;
    }
  }
}

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'MyProfile', screen: () => import('./hub/MyProfile'), bar: true },
  { name: 'MyWall', screen: placeholder, bar: true },
  { name: 'UserProfile', screen: placeholder, bar: true },
  { name: 'SettingDodovu', screen: placeholder, bar: true },
  { name: 'AccountPrivacy', screen: placeholder, bar: true },
  { name: 'SavedReelsScreen', screen: placeholder, bar: true },
  { name: 'PeopleList', screen: placeholder, bar: true },
  { name: 'CurrentUserFollowers', screen: placeholder, bar: true },
  { name: 'CurrentUserFollowering', screen: placeholder, bar: true },
  { name: 'Profile', screen: placeholder, options: { headerShown: true, title: 'Edit Profile' } },
  {
    name: 'EditProfile',
    screen: placeholder,
    options: { headerShown: true, title: 'Edit Profile', headerTitleStyle: { fontWeight: 'bold', fontSize: 12 } },
  },
  { name: 'GalleryScreen', screen: placeholder },
  { name: 'DashboardSearch', screen: placeholder, bar: true },
  { name: 'FindFriends', screen: placeholder, bar: true },
  { name: 'FindFriendsContacts', screen: placeholder },
];

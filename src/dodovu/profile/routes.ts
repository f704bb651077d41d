import type { RouteRow } from '#/core/navigation/route';

interface WallParams {
  /** Whose wall; the viewer's own without it. */
  userid?: string;
  name?: string;
  image?: string | null;
}

interface ConnectionsParams {
  /** Whose list; the viewer's own without it. */
  userId?: string;
  /** The same id under another name. */
  username?: string;
  name?: string;
}

export type ProfileFields = Partial<Record<'_id' | 'name' | 'email' | 'mobileno' | 'bio' | 'image', string>>;

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      MyProfile: undefined;
      MyWall: WallParams | undefined;
      UserProfile: WallParams | undefined;
      SettingDodovu: { userId?: string } | undefined;
      AccountPrivacy: undefined;
      SavedReelsScreen: undefined;
      PeopleList: { mode?: 'requests' | 'blocked' } | undefined;
      CurrentUserFollowers: ConnectionsParams | undefined;
      CurrentUserFollowering: ConnectionsParams | undefined;
      Profile: { userinfo?: ProfileFields } | undefined;
      EditProfile: { userdata?: ProfileFields } | undefined;
      GalleryScreen: { userId: string };
      DashboardSearch: undefined;
      FindFriends: undefined;
      FindFriendsContacts: undefined;
    }
  }
}

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'MyProfile', screen: () => import('./hub/MyProfile'), bar: true },
  { name: 'MyWall', screen: placeholder, bar: true, id: 'userid' },
  { name: 'UserProfile', screen: placeholder, bar: true, id: 'userid' },
  { name: 'SettingDodovu', screen: placeholder, bar: true },
  { name: 'AccountPrivacy', screen: placeholder, bar: true },
  { name: 'SavedReelsScreen', screen: placeholder, bar: true },
  { name: 'PeopleList', screen: placeholder, bar: true },
  { name: 'CurrentUserFollowers', screen: placeholder, bar: true, id: 'userId' },
  { name: 'CurrentUserFollowering', screen: placeholder, bar: true, id: 'userId' },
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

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
      EditProfile: undefined;
      GalleryScreen: { userId: string };
      DashboardSearch: undefined;
      FindFriends: undefined;
      FindFriendsContacts: undefined;
    }
  }
}

const wall = () => import('./wall/MyWall');
const connections = () => import('./people/ConnectionsList');

export const routes: RouteRow[] = [
  { name: 'MyProfile', screen: () => import('./hub/MyProfile'), bar: true },
  { name: 'MyWall', screen: wall, bar: true, id: 'userid' },
  { name: 'UserProfile', screen: wall, bar: true, id: 'userid' },
  { name: 'SettingDodovu', screen: () => import('./settings/SettingDodovu'), bar: true },
  { name: 'AccountPrivacy', screen: () => import('./privacy/AccountPrivacy'), bar: true },
  { name: 'SavedReelsScreen', screen: () => import('./saved/SavedReelsScreen'), bar: true },
  { name: 'PeopleList', screen: () => import('./privacy/PeopleListScreen'), bar: true },
  { name: 'CurrentUserFollowers', screen: connections, bar: true, id: 'userId' },
  { name: 'CurrentUserFollowering', screen: connections, bar: true, id: 'userId' },
  { name: 'Profile', screen: () => import('./edit/Profile') },
  { name: 'EditProfile', screen: () => import('./edit/EditProfile'), keep: true },
  { name: 'GalleryScreen', screen: () => import('./gallery/GalleryScreen'), keep: true },
  { name: 'DashboardSearch', screen: () => import('./people/DashboardSearch'), bar: true },
  { name: 'FindFriends', screen: () => import('./people/FindFriends'), bar: true },
  { name: 'FindFriendsContacts', screen: () => import('./contacts/FindFriendsContacts'), keep: true },
];

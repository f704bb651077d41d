import type { World } from '../../localserver/core/world';
import type { Visits } from './visit';

const idOf = (world: World, name: string) => world.findByLogin(`${name}@plendi.example`)!._id;

export const visits: Visits = {
  MyProfile: { presses: [['Languages'], ['Appearance'], ['Create post, story or reel']] },
  MyWall: { presses: [['Media', 'About']] },
  UserProfile: { params: (world) => ({ userid: idOf(world, 'karak') }) },
  AccountPrivacy: { presses: [['Your posts']] },
  CurrentUserFollowers: { params: (world) => ({ userId: idOf(world, 'karak'), name: 'Karak Corner' }) },
  Profile: { params: () => ({ userinfo: { name: 'Layla Haddad' } }) },
  GalleryScreen: { params: (world) => ({ userId: idOf(world, 'layla') }), presses: [['Photo 2']] },
  FindFriendsContacts: { presses: [['Find friends from your contacts']] },
};

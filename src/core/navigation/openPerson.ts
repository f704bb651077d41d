interface Opener {
  navigate: (name: 'MyWall' | 'UserProfile', params?: ReactNavigation.RootParamList['UserProfile']) => void;
}

/** Opens somebody's wall, the viewer's own as their own. Nothing happens for a person without an id. */
export function openPerson(
  navigation: Opener,
  person: { _id?: string; name?: string; image?: string | null },
  viewerId?: string,
) {
  if (!person._id) return;
  if (String(person._id) === String(viewerId ?? '')) navigation.navigate('MyWall');
  else navigation.navigate('UserProfile', { userid: person._id, name: person.name, image: person.image });
}

import { useEffect, useState } from 'react';
import type { ScreenProps } from '#/core/navigation/route';
import { storedUser } from '#/core/session/storedUser';
import { Screen } from '#/ui/Screen';
import type { ProfileFields } from '../routes';
import { ProfileForm } from './ProfileForm';
import { useProfileForm } from './useProfileForm';

export default function EditProfile({ route }: ScreenProps<'EditProfile'>) {
  const [user, setUser] = useState(route.params?.userdata);
  useEffect(() => {
    // Not `useUser`, which hears nothing of a new photo.
    if (!user) void storedUser().then((stored) => setUser(stored ?? {}));
  }, [user]);
  return user ? <Editor user={user} /> : <Screen title="Edit Profile" />;
}

function Editor({ user }: { user: ProfileFields }) {
  return <ProfileForm {...useProfileForm(user)} />;
}

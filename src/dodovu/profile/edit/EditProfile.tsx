import type { ScreenProps } from '#/core/navigation/route';
import { useUserId } from '#/core/session/UserProvider';
import { useServerData } from '#/core/useServerData';
import { LoadFailed } from '#/ui/LoadFailed';
import { Loaded } from '#/ui/Loaded';
import { Screen } from '#/ui/Screen';
import { fetchProfile } from '../peopleApi';
import type { ProfileFields } from '../routes';
import { ProfileForm } from './ProfileForm';
import { useProfileForm } from './useProfileForm';

export default function EditProfile({ route }: ScreenProps<'EditProfile'>) {
  const given = route.params?.userdata;
  const userId = useUserId();
  // Not the stored user: all fields are saved together, and those may have changed on another phone since the log-in.
  const profile = useServerData({
    name: ['profile to edit'],
    load: (signal) => fetchProfile(userId, signal),
    enabled: !given,
    gcTime: 0,
  });
  const user = given ?? profile.data;
  if (user) return <Editor user={user} />;
  return (
    <Screen title="Edit Profile">
      <Loaded from={profile}>{() => <LoadFailed onRetry={() => void profile.reload()} />}</Loaded>
    </Screen>
  );
}

function Editor({ user }: { user: ProfileFields }) {
  return <ProfileForm {...useProfileForm(user)} />;
}

import { useUserId } from '#/core/session/UserProvider';
import { useServerData } from '#/core/useServerData';
import { LoadFailed } from '#/ui/LoadFailed';
import { Loaded } from '#/ui/Loaded';
import { Screen } from '#/ui/Screen';
import { fetchProfile } from '../peopleApi';
import type { ProfileFields } from '../routes';
import { ProfileForm } from './ProfileForm';
import { useProfileForm } from './useProfileForm';

export default function EditProfile() {
  const userId = useUserId();
  // All fields are saved together, and what this phone has stored or shows may have changed on another one since.
  const profile = useServerData({
    name: ['profile to edit'],
    load: (signal) => fetchProfile(userId, signal),
    gcTime: 0,
  });
  if (profile.data) return <Editor user={profile.data} />;
  return (
    <Screen title="Edit Profile">
      <Loaded from={profile}>{() => <LoadFailed onRetry={() => void profile.reload()} />}</Loaded>
    </Screen>
  );
}

function Editor({ user }: { user: ProfileFields }) {
  return <ProfileForm {...useProfileForm(user)} />;
}

import type { ScreenProps } from '#/core/navigation/route';
import { logOut } from '#/core/session/logOut';
import { storage } from '#/core/storage';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { fetchAccount } from './accountApi';
import { AccountPage } from './AccountPage';

export default function PropertyProfile({ navigation }: ScreenProps<'PropertyProfile'>) {
  const login = useServerData({ name: ['username'], load: async () => (await storage.get('username')) ?? '' });
  const username = login.data;
  const account = useServerData({
    name: ['adAccount', username],
    load: (signal) => fetchAccount(username ?? '', signal),
    enabled: !!username,
  });
  const logout = useAction(logOut);
  return (
    <AccountPage
      signedIn={username === undefined ? undefined : !!username}
      profile={account.data ?? undefined}
      onSignIn={() => void login.reload()}
      onMyAds={() => navigation.navigate('MyAds')}
      onHistory={() => navigation.navigate('PropertyUserhistory')}
      onLogout={() => void logout.run()}
    />
  );
}

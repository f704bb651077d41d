import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, Text } from 'react-native';
import { PRIVACY_EMAIL, WEB_URL } from '#/core/config';
import { mailTo, openWeb } from '#/core/links';
import type { ScreenProps } from '#/core/navigation/route';
import { logOut } from '#/core/session/logOut';
import { alert, confirm } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { creatorApi } from '#/dodovu/feed/dodovuApi';
import { isOn, usePreferences } from '#/shell/notificationPreferences';
import { SwitchRow } from '#/ui/form/SwitchRow';
import { Loaded } from '#/ui/Loaded';
import { NavRow } from '#/ui/NavRow';
import { Section, SectionsScreen } from './Section';

const switches: [key: string, title: string, hint?: string][] = [
  ['push', 'Push notifications', 'Alerts on this phone'],
  ['messages', 'Messages and calls'],
  ['likes', 'Reactions to your posts'],
  ['comments', 'Comments'],
  ['replies', 'Replies to your comments'],
  ['mentions', 'Mentions and tags'],
  ['follows', 'New followers'],
  ['live', 'Live videos'],
  ['storyViews', 'Story views'],
  ['security', 'Security alerts', 'New sign-ins to your account'],
];

const typeOf = (accountType: string) =>
  accountType === 'business' ? 'Business account' : accountType === 'creator' ? 'Creator account' : 'Personal account';

export default function SettingDodovu({ navigation }: ScreenProps<'SettingDodovu'>) {
  const { data: account } = useServerData({ name: ['own account'], load: creatorApi.account, enabled: useIsFocused() });
  const { preferences, setPreference } = usePreferences(() =>
    alert('Could not update', 'Your notification setting was not changed.'),
  );
  const leaving = useAction(async () => (await confirm('Log out?', undefined, 'Log out')) && logOut());

  return (
    <SectionsScreen title="Settings">
      <Section title="Account">
        <NavRow
          title="Edit profile"
          subtitle="Name, bio and photo"
          icon="person-outline"
          onPress={() => navigation.navigate('EditProfile')}
        />
        <NavRow
          title="Account privacy"
          subtitle="Private account, audiences, blocked accounts"
          icon="lock-closed-outline"
          onPress={() => navigation.navigate('AccountPrivacy')}
        />
      </Section>
      <Section title="Professional">
        <NavRow
          title={account?.professional ? 'Account type' : 'Switch to professional account'}
          subtitle={
            account?.professional
              ? typeOf(account.accountType)
              : 'Creator or business: contact buttons, insights and ads'
          }
          icon="briefcase-outline"
          onPress={() => navigation.navigate('ProfessionalAccount')}
        />
        <NavRow
          title="Creator partners"
          subtitle="Earn 70% from ads in your videos and reels"
          icon="cash-outline"
          onPress={() => navigation.navigate('CreatorPartner')}
        />
        {account?.professional ? (
          <NavRow
            title="Professional dashboard"
            subtitle="Views, reach and top posts"
            icon="stats-chart-outline"
            onPress={() => navigation.navigate('ProfessionalDashboard')}
          />
        ) : null}
        <NavRow
          title={account?.verifiedBadge ? 'Verified' : 'Request verification'}
          subtitle={account?.verifiedBadge ? 'Your account has the blue tick' : 'Apply for the blue tick'}
          icon="checkmark-circle-outline"
          onPress={() => navigation.navigate('RequestVerification')}
        />
      </Section>
      <Section title="Notifications">
        <Loaded
          from={preferences}
          failed={<Text style={styles.failed}>Notification settings could not be loaded.</Text>}
        >
          {(values) =>
            switches.map(([key, title, hint]) => (
              <SwitchRow
                key={key}
                title={title}
                subtitle={hint}
                value={isOn(values, key)}
                onChange={(on) => setPreference(key, on)}
              />
            ))
          }
        </Loaded>
      </Section>
      <Section title="Security">
        <NavRow title="Two-factor authentication" icon="key-outline" onPress={() => navigation.navigate('TwoFactor')} />
        <NavRow
          title="Login activity"
          icon="phone-portrait-outline"
          onPress={() => navigation.navigate('LoginActivity')}
        />
      </Section>
      <Section title="About">
        <NavRow
          title="Terms of Service"
          icon="document-text-outline"
          onPress={() => void openWeb(`${WEB_URL}/terms_of_use/`)}
        />
        <NavRow
          title="Privacy Policy"
          icon="shield-checkmark-outline"
          onPress={() => void openWeb(`${WEB_URL}/policy/`)}
        />
        <NavRow
          title="Contact support"
          subtitle={PRIVACY_EMAIL}
          notranslate
          icon="mail-outline"
          onPress={() => void mailTo(PRIVACY_EMAIL)}
        />
      </Section>
      <Section>
        <NavRow title="Log out" icon="log-out-outline" onPress={leaving.run} />
        <NavRow
          title="Delete account"
          icon="trash-outline"
          destructive
          onPress={() => navigation.navigate('DeleteAccount')}
        />
      </Section>
    </SectionsScreen>
  );
}

const styles = StyleSheet.create({ failed: { ...D.font.meta, padding: D.space.lg } });

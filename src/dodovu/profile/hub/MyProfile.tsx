import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { WEB_URL } from '#/core/config';
import { openWeb } from '#/core/links';
import { comingSoonAlert, isModuleEnabled } from '#/core/modules';
import { resetToAuth } from '#/core/navigation/navigationRef';
import type { ScreenProps } from '#/core/navigation/route';
import { logFailure } from '#/core/net/errors';
import { logOut } from '#/core/session/logOut';
import { useUser } from '#/core/session/UserProvider';
import { storage } from '#/core/storage';
import { useNightMode } from '#/core/theme/NightModeProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { languageOf } from '#/i18n/languages';
import { asNoun } from '#/i18n/t';
import { useLanguage } from '#/i18n/TranslationProvider';
import { AppearanceModal } from '#/shell/AppearanceModal';
import { LanguageModal } from '#/shell/LanguageModal';
import { NavRow } from '#/ui/NavRow';
import { Section, SectionsScreen } from '../settings/Section';
import { HubHeader } from './HubHeader';
import { usePlace } from './usePlace';

/** The signed-in user's own page: the way to everything that is theirs. */
export default function MyProfile({ navigation }: ScreenProps<'MyProfile'>) {
  const { user } = useUser();
  const { language } = useLanguage();
  const { preference, isDark } = useNightMode();
  const place = usePlace();
  const leaving = useAction(logOut);
  const [sheet, setSheet] = useState<'language' | 'appearance'>();
  useLeaveWithoutLogin();

  const appearances = {
    system: isDark ? 'Follows your phone — dark right now' : 'Follows your phone — light right now',
    light: 'Always light',
    dark: 'Always dark',
  };
  return (
    <SectionsScreen>
      <HubHeader user={user} />
      <Section>
        <NavRow
          title="My Wall"
          subtitle="Your posts, photos and reels"
          icon="grid-outline"
          onPress={() => navigation.navigate('MyWall')}
        />
        <NavRow
          title="Get Coins"
          subtitle="Get Coins to your wallet"
          icon="wallet-outline"
          onPress={() => navigation.navigate('GetCoins')}
        />
        <NavRow
          title="Languages"
          subtitle={languageOf(language)?.name ?? 'English'}
          notranslate
          icon="globe-outline"
          onPress={() => setSheet('language')}
        />
        <NavRow
          title="Appearance"
          subtitle={appearances[preference]}
          icon={isDark ? 'moon-outline' : 'sunny-outline'}
          onPress={() => setSheet('appearance')}
        />
        <NavRow
          title="Location"
          subtitle={place.label || place.hint}
          notranslate={!!place.label}
          icon="location-outline"
          disabled={place.locating}
          onPress={place.locate}
          end={
            place.locating ? (
              <ActivityIndicator size="small" color={D.primary} />
            ) : (
              <Ionicons name="refresh" size={18} color={D.textTertiary} />
            )
          }
        />
      </Section>
      <Section>
        <NavRow
          title="Groups"
          subtitle="Join groups and share with people who like what you like"
          icon="people-outline"
          onPress={() => navigation.navigate('Groups')}
        />
        <NavRow
          title="Creator partners"
          subtitle="Earn from ads in your videos and reels"
          icon="cash-outline"
          onPress={() => navigation.navigate('CreatorPartner')}
        />
        <NavRow
          title="Ads"
          subtitle="Create and manage your campaigns"
          icon="megaphone-outline"
          onPress={() => navigation.navigate('AdsManager')}
        />
        <NavRow
          title="Create Post"
          subtitle="Create Post and share with your friends"
          icon="create-outline"
          onPress={() => navigation.navigate('CreatePost')}
        />
        <NavRow
          title="Live"
          subtitle="Watch live streams, or go live yourself"
          icon="radio-outline"
          onPress={() => navigation.navigate('ListofLive')}
        />
        <NavRow
          title="Video"
          subtitle="Watch Video"
          icon="play-circle-outline"
          onPress={() => navigation.navigate('VideoDashboard')}
        />
      </Section>
      <Section>
        <NavRow
          title="Account privacy"
          subtitle="Go private, control who sees what, manage blocks"
          icon="lock-closed-outline"
          onPress={() => navigation.navigate('AccountPrivacy')}
        />
        <NavRow
          title={asNoun('Saved')}
          subtitle="Watch your save data from here"
          icon="bookmark-outline"
          onPress={() => navigation.navigate('SavedReelsScreen')}
        />
        <NavRow
          title="Job Profile"
          subtitle="Your CV for job applications"
          icon="briefcase-outline"
          onPress={() => (isModuleEnabled('home_Job') ? navigation.navigate('CVDesign') : comingSoonAlert('Jobs'))}
        />
        <NavRow
          title="Notification"
          subtitle="Enable notification to get permission"
          icon="notifications-outline"
          onPress={() => navigation.navigate('NotificationPage')}
        />
        <NavRow
          title="Setting"
          subtitle="setup your all setting here"
          icon="settings-outline"
          onPress={() => navigation.navigate('SettingDodovu', { userId: user?._id })}
        />
        <NavRow
          title="Privacy Policy"
          subtitle="Protect your privacy policy"
          icon="shield-checkmark-outline"
          onPress={() => void openWeb(`${WEB_URL}/policy/`)}
        />
      </Section>
      <Section>
        <NavRow
          title="Logout"
          subtitle="logout from Account"
          icon="log-out-outline"
          onPress={leaving.run}
          disabled={leaving.busy}
          destructive
          end={null}
        />
      </Section>
      <AppearanceModal visible={sheet === 'appearance'} onClose={() => setSheet(undefined)} />
      <LanguageModal visible={sheet === 'language'} onClose={() => setSheet(undefined)} />
    </SectionsScreen>
  );
}

function useLeaveWithoutLogin() {
  const focused = useIsFocused();
  useEffect(() => {
    if (!focused) return;
    storage.get('username').then(
      (login) => login === null && resetToAuth(),
      (error) => logFailure('Failed to load user', error),
    );
  }, [focused]);
}

import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { endSession } from '#/core/session/endSession';
import { useNightMode } from '#/core/theme/NightModeProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { languageOf } from '#/i18n/languages';
import { useLanguage } from '#/i18n/TranslationProvider';
import { AppearanceModal } from '#/shell/AppearanceModal';
import { LanguageModal } from '#/shell/LanguageModal';
import { NavRow } from '#/ui/NavRow';

/** The signed-in user's own page. */
export default function MyProfile({ navigation }: ScreenProps<'MyProfile'>) {
  const { language } = useLanguage();
  const { preference, isDark } = useNightMode();
  const [choosingLanguage, setChoosingLanguage] = useState(false);
  const [choosingLook, setChoosingLook] = useState(false);
  const looks = {
    system: isDark ? 'Follows your phone — dark right now' : 'Follows your phone — light right now',
    light: 'Always light',
    dark: 'Always dark',
  };
  const logOut = useAction(
    () => endSession().finally(() => navigation.reset({ index: 0, routes: [{ name: 'AuthScreen' }] })),
    () => undefined,
  );
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page}>
      <Text accessibilityRole="header" style={styles.title}>
        Profile
      </Text>
      <NavRow
        title="Languages"
        subtitle={languageOf(language)?.name}
        notranslate
        icon="globe-outline"
        onPress={() => setChoosingLanguage(true)}
      />
      <NavRow
        title="Appearance"
        subtitle={looks[preference]}
        icon={isDark ? 'moon-outline' : 'sunny-outline'}
        onPress={() => setChoosingLook(true)}
      />
      <NavRow
        title="Logout"
        subtitle="logout from Account"
        icon="log-out-outline"
        onPress={logOut.run}
        disabled={logOut.busy}
        destructive
        end={null}
      />
      <AppearanceModal visible={choosingLook} onClose={() => setChoosingLook(false)} />
      <LanguageModal visible={choosingLanguage} onClose={() => setChoosingLanguage(false)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: D.surface },
  title: { ...D.font.title, fontSize: 22, padding: 16 },
});

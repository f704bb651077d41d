/*
 * Shows the current language as a small button and keeps in local state whether the language modal
 * is open. Pressing the button opens the modal, and the modal's `onClose` shuts it; the name
 * follows what `useLanguage` returns.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { LANGUAGES } from '#/i18n/languages';
import { t } from '#/i18n/t';
import { useLanguage } from '#/i18n/TranslationProvider';
import { LanguageModal } from '#/shell/LanguageModal';
import { authColors, C } from './colors';

/** Names the language of the app and opens the choice of another. */
export function LanguageButton() {
  const { language } = useLanguage();
  const [open, setOpen] = useState(false);
  // A language code that is missing from `LANGUAGES` shows as "English", so the button and its
  // spoken label never lack a name.
  const name = LANGUAGES.find(({ code }) => code === language)?.name ?? 'English';
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${t('Language')}: ${name}`}
        hitSlop={8}
        onPress={() => setOpen(true)}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text notranslate style={styles.name}>
          {name}
        </Text>
        <Ionicons name="chevron-down" size={14} color={C.sub} />
      </Pressable>
      <LanguageModal visible={open} onClose={() => setOpen(false)} />
    </>
  );
}

/**
 * The radius is half the least height, which rounds the ends. With `hitSlop` the touch area is at
 * least 8 + 32 + 8 = 48 high.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.xs,
    minHeight: 32,
    paddingHorizontal: D.space.md,
    borderRadius: 16,
  },
  pressed: { backgroundColor: authColors.pressed },
  name: { fontSize: 14, fontWeight: '500', color: C.sub },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type Appearance, useNightMode } from '#/core/theme/NightModeProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Button } from '#/ui/form/Button';
import { Sheet } from '#/ui/Sheet';

interface AppearanceModalProps {
  visible: boolean;
  onClose: () => void;
}

const options: { value: Appearance; label: string; hint: string; icon: ComponentProps<typeof Ionicons>['name'] }[] = [
  {
    value: 'system',
    label: 'Match my phone',
    hint: 'Follows your system setting, including automatic sunset',
    icon: 'phone-portrait-outline',
  },
  { value: 'light', label: 'Light', hint: 'Always light, whatever the phone is set to', icon: 'sunny-outline' },
  { value: 'dark', label: 'Dark', hint: 'Always dark, whatever the phone is set to', icon: 'moon-outline' },
];

/** Day, night, or as the phone says. */
export function AppearanceModal({ visible, onClose }: AppearanceModalProps) {
  const { preference, isDark, setPreference } = useNightMode();
  const phone = isDark ? 'Your phone is dark at the moment.' : 'Your phone is light at the moment.';
  return (
    <Sheet visible={visible} onClose={onClose} title="Appearance">
      <View role="radiogroup" aria-label={t('Appearance')}>
        {options.map(({ value, label, hint, icon }) => {
          const selected = value === preference;
          return (
            <Pressable
              key={value}
              role="radio"
              aria-checked={selected}
              onPress={() => setPreference(value)}
              style={({ pressed }) => [styles.row, selected ? styles.selected : pressed && { backgroundColor: D.page }]}
            >
              <Ionicons name={icon} size={22} color={D.text} />
              <View style={styles.texts}>
                <Text style={styles.label}>{label}</Text>
                <Text style={styles.hint}>{hint}</Text>
              </View>
              <Ionicons
                name={selected ? 'radio-button-on' : 'radio-button-off'}
                size={22}
                color={selected ? D.primary : '#BCC0C4'}
              />
            </Pressable>
          );
        })}
      </View>
      <Text style={styles.note}>
        {preference === 'system' ? phone : 'Your phone’s own setting is ignored while this is chosen.'}
      </Text>
      <Button title="Done" onPress={onClose} style={styles.done} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 64,
    marginHorizontal: 12,
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: D.radius.lg,
  },
  selected: { backgroundColor: D.primarySoft },
  texts: { flex: 1 },
  label: { ...D.font.name },
  hint: { ...D.font.meta, marginTop: 2 },
  note: { ...D.font.meta, color: D.textTertiary, paddingHorizontal: 24, paddingVertical: 12 },
  done: { marginHorizontal: 16 },
});

import { StyleSheet, Text, View } from 'react-native';
import { type Appearance, useNightMode } from '#/core/theme/NightModeProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Button } from '#/ui/form/Button';
import { OptionRow } from '#/ui/form/OptionRow';
import type { IconName } from '#/ui/IconButton';
import { Sheet } from '#/ui/Sheet';

interface AppearanceModalProps {
  visible: boolean;
  onClose: () => void;
}

const options: { value: Appearance; label: string; hint: string; icon: IconName }[] = [
  {
    value: 'system',
    label: 'Match my phone',
    hint: 'Follows your system setting, including automatic sunset',
    icon: 'phone-portrait-outline',
  },
  { value: 'light', label: 'Light', hint: 'Always light, whatever the phone is set to', icon: 'sunny-outline' },
  { value: 'dark', label: 'Dark', hint: 'Always dark, whatever the phone is set to', icon: 'moon-outline' },
];

/** Day, night, or as the phone is set. */
export function AppearanceModal({ visible, onClose }: AppearanceModalProps) {
  const { preference, isDark, setPreference } = useNightMode();
  const phone = isDark ? 'Your phone is dark at the moment.' : 'Your phone is light at the moment.';
  return (
    <Sheet visible={visible} onClose={onClose} title="Appearance">
      <View role="radiogroup" aria-label={t('Appearance')}>
        {options.map(({ value, ...option }) => (
          <OptionRow key={value} {...option} selected={value === preference} onPress={() => setPreference(value)} />
        ))}
      </View>
      <Text style={styles.note}>
        {preference === 'system' ? phone : 'Your phone’s own setting is ignored while this is chosen.'}
      </Text>
      <Button title="Done" onPress={onClose} style={styles.done} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  note: { ...D.font.meta, color: D.textTertiary, paddingHorizontal: D.space.xl, paddingVertical: D.space.md },
  done: { marginHorizontal: D.space.lg },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { getLanguage, t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';

const ACCENT = '#D70F64';

const labels: [label: string, icon: IconName][] = [
  ['Home', 'home-outline'],
  ['Work', 'briefcase-outline'],
  ['Partner', 'heart-outline'],
  ['Other', 'add'],
];

/** An address's label as it is shown. By itself "Home" would be translated as the app's first page. */
export const labelText = (label: string) => (label === 'Home' && getLanguage() !== 'en' ? t('My home') : t(label));

/** The four labels of an address, of which one is chosen. */
export const AddressLabels = ({ value, onChange }: { value: string; onChange: (label: string) => void }) => (
  <View role="radiogroup" style={styles.row}>
    {labels.map(([label, icon]) => (
      <LabelIcon key={label} icon={icon} label={label} isSelected={label === value} onPress={() => onChange(label)} />
    ))}
  </View>
);

interface LabelIconProps {
  icon: IconName;
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

const LabelIcon = ({ icon, label, isSelected, onPress }: LabelIconProps) => (
  <Pressable role="radio" aria-checked={isSelected} onPress={onPress} style={styles.choice}>
    <View style={[styles.disc, isSelected && { borderColor: ACCENT }]}>
      <Ionicons name={icon} size={18} color={isSelected ? ACCENT : D.textSecondary} />
    </View>
    <Text notranslate style={[styles.label, isSelected && { color: ACCENT }]}>
      {labelText(label)}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  choice: { flex: 1, alignItems: 'center', gap: D.space.xs },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: D.divider,
  },
  label: { ...D.font.meta, color: D.text },
});

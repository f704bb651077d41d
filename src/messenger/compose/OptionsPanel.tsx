import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';

const options = [
  ['Camera', 'camera', '#F0386B'],
  ['Photos', 'images', '#8B5CF6'],
  ['Files', 'document-text', D.primary],
  ['Location', 'location', '#1FA855'],
  ['Contact', 'person', '#F58A1F'],
] as const;

export function OptionsPanel({ actions }: { actions: Record<(typeof options)[number][0], () => unknown> }) {
  return (
    <View style={styles.panel}>
      {options.map(([label, icon, backgroundColor]) => (
        <Pressable
          key={label}
          role="button"
          accessibilityLabel={t(label)}
          onPress={() => actions[label]()}
          style={({ pressed }) => [styles.option, pressed && styles.pressed]}
        >
          <View style={[styles.disc, { backgroundColor }]}>
            <Ionicons name={icon} size={24} color={D.onPrimary} />
          </View>
          <Text numberOfLines={1} style={styles.label}>
            {label}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', paddingHorizontal: D.space.xs, paddingTop: 6, paddingBottom: D.space.md },
  option: { flex: 1, alignItems: 'center', gap: 6 },
  pressed: { opacity: 0.6 },
  disc: { width: 50, height: 50, borderRadius: 25, alignItems: 'center', justifyContent: 'center' },
  label: { ...D.font.tiny, color: D.textSecondary },
});

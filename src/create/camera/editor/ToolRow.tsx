import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';

export interface Tool {
  label: string;
  icon: IconName;
  disabled?: boolean;
  /** Its panel is open. */
  open?: boolean;
  onPress?: () => void;
}

export function ToolRow({ tools, captions }: { tools: Tool[]; captions: boolean }) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.row, { paddingTop: insets.top + 12 }]}>
      {tools.map(({ label, icon, disabled, open, onPress }) => (
        <Pressable
          key={label}
          role="button"
          aria-label={t(label)}
          aria-expanded={open}
          disabled={disabled}
          hitSlop={6}
          onPress={onPress}
          style={({ pressed }) => [styles.tool, (disabled || pressed) && styles.dimmed]}
        >
          <View style={[styles.disc, open && styles.open]}>
            <Ionicons name={icon} size={18} color={V.text} />
          </View>
          {captions ? (
            <Text numberOfLines={1} style={styles.caption}>
              {label}
            </Text>
          ) : null}
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 3, justifyContent: 'space-between', paddingHorizontal: 10, paddingBottom: 12 },
  // Eight of them fit on the narrowest phone.
  tool: { flexShrink: 1, flexBasis: 52, alignItems: 'center', gap: 4 },
  dimmed: { opacity: 0.35 },
  disc: {
    width: 38,
    maxWidth: '100%',
    aspectRatio: 1,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
  open: { backgroundColor: V.accent },
  caption: { fontSize: 10.5, fontWeight: '600', color: V.text },
});

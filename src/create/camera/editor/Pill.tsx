import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';

interface PillProps {
  title?: string;
  /** For screen readers, in English. */
  label?: string;
  /** After the title. */
  icon?: IconName;
  busy?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The editors' button, in the accent colour of video. */
export const Pill = ({ title, label = title, icon, busy, onPress, style }: PillProps) => (
  <Pressable
    role="button"
    aria-label={label && t(label)}
    aria-busy={busy}
    disabled={busy}
    hitSlop={7}
    onPress={onPress}
    style={({ pressed }) => [styles.pill, pressed && styles.pressed, busy && styles.busy, style]}
  >
    {busy ? <ActivityIndicator color={V.text} style={StyleSheet.absoluteFill} /> : null}
    {title ? <Text style={[V.font.name, busy && styles.unseen]}>{title}</Text> : null}
    {icon ? <Ionicons name={icon} size={18} color={V.text} style={busy && styles.unseen} /> : null}
  </Pressable>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 44,
    paddingHorizontal: 18,
    borderRadius: V.radius.pill,
    backgroundColor: V.accent,
  },
  pressed: { backgroundColor: V.accentPressed },
  busy: { opacity: 0.6 },
  unseen: { opacity: 0 },
});

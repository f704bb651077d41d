import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';

interface PillProps {
  title?: string;
  /** For screen readers, in English. */
  label?: string;
  /** After the title. */
  icon?: IconName;
  /** The accent colour of video unless told. */
  fill?: string;
  busy?: boolean;
  onPress?: () => void;
}

/** The editors' button. */
export const Pill = ({ title, label = title, icon, fill = V.accent, busy, onPress }: PillProps) => (
  <Pressable
    role="button"
    aria-label={label && t(label)}
    aria-busy={busy}
    disabled={busy}
    hitSlop={7}
    onPress={onPress}
    style={({ pressed }) => [styles.pill, { backgroundColor: fill }, (pressed || busy) && styles.dimmed]}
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
    minWidth: 76,
    height: 44,
    paddingHorizontal: 18,
    borderRadius: V.radius.pill,
  },
  dimmed: { opacity: 0.6 },
  unseen: { opacity: 0 },
});

import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { UserText } from '#/ui/UserText';
import type { Tick } from './content';

// Made once: on a phone each of them takes longer than a whole bubble.
const clock = new Intl.DateTimeFormat(undefined, { hour: '2-digit', minute: '2-digit' });
const clock12 = new Intl.DateTimeFormat(undefined, { hour: '2-digit', minute: '2-digit', hour12: true });

const ticks: Record<Tick, [sign: string, label: string]> = {
  pending: ['🕒', 'Sending'],
  failed: ['!', 'Not sent'],
  sent: ['✓', 'Sent'],
  delivered: ['✓✓', 'Delivered'],
  seen: ['✓✓', 'Seen'],
};

export function TickMark({ tick, onPrimary }: { tick: Tick; onPrimary?: boolean }) {
  const [sign, label] = ticks[tick];
  return (
    <UserText
      accessibilityLabel={t(label)}
      style={[
        onPrimary ? styles.light : styles.dark,
        sign === '✓✓' && styles.close,
        tick === 'seen' && { fontWeight: '700', color: onPrimary ? '#9BE7FF' : D.primary },
        tick === 'failed' && styles.failed,
      ]}
    >
      {sign}
    </UserText>
  );
}

interface TimeRowProps {
  createdAt: string;
  /** Of own messages. */
  tick?: Tick;
  onPrimary?: boolean;
  hour12?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function TimeRow({ createdAt, tick, onPrimary, hour12, style }: TimeRowProps) {
  const time = Date.parse(createdAt);
  return (
    <View style={[styles.row, style]}>
      <UserText style={onPrimary ? styles.light : styles.dark}>
        {Number.isNaN(time) ? '...' : (hour12 ? clock12 : clock).format(time)}
      </UserText>
      {tick ? <TickMark tick={tick} onPrimary={onPrimary} /> : null}
    </View>
  );
}

const tiny = { fontSize: D.font.tiny.fontSize, lineHeight: 16 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: D.space.xs },
  dark: { ...tiny, color: D.textSecondary },
  light: { ...tiny, color: 'rgba(255,255,255,0.8)' },
  close: { letterSpacing: -4, paddingHorizontal: 2, minWidth: 18 },
  failed: {
    width: 16,
    borderRadius: 8,
    overflow: 'hidden',
    textAlign: 'center',
    fontWeight: '700',
    color: D.onPrimary,
    backgroundColor: D.danger,
  },
});

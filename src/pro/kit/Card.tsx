import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, type TextProps, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { AlertText } from '#/ui/AlertText';
import type { IconName } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';

export const AMBER = '#B26A00';
export const RED = '#D93025';

interface CardProps extends PropsWithChildren {
  title?: string;
  /** Beside the title. */
  end?: ReactNode;
  /** For rows that bring their own padding. */
  flush?: boolean;
}

export function Card({ title, end, flush, children }: CardProps) {
  return (
    <View style={[styles.card, !flush && styles.padded]}>
      {title ? (
        <View style={styles.top}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {end}
        </View>
      ) : null}
      {children}
    </View>
  );
}

/** Above a card, or above a group of controls. */
export const Heading = ({ style, ...text }: TextProps) => (
  <Text accessibilityRole="header" {...text} style={[styles.heading, style]} />
);

export const Hint = ({ style, ...text }: TextProps) => <Text {...text} style={[styles.hint, style]} />;

/** Chips, in as many lines as they need. */
export const Wrap = ({ children }: PropsWithChildren) => <View style={styles.wrap}>{children}</View>;

export function Disc({ icon, color = D.primary }: { icon: IconName; color?: string }) {
  return (
    <View style={styles.disc}>
      <Ionicons name={icon} size={26} color={color} />
    </View>
  );
}

export function Warning({ text, error, notranslate }: { text: string; error?: boolean; notranslate?: boolean }) {
  // Dark enough for night to lighten it.
  const color = error ? '#9B1C14' : AMBER;
  // The others belong to their page, and are read with it.
  const Words = error ? AlertText : Text;
  return (
    <View style={[styles.warning, error && { backgroundColor: D.dangerSoft }]}>
      <Ionicons name="alert-circle-outline" size={18} color={color} />
      <Words notranslate={notranslate} style={[styles.hint, { flex: 1, color }]}>
        {text}
      </Words>
    </View>
  );
}

/** A label and its value, which is shown as it is given. */
export function Row({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.end}>
        <UserText numberOfLines={2} style={styles.value}>
          {value || '—'}
        </UserText>
      </View>
    </View>
  );
}

/** Figures, each above its label. */
export function Stats({ stats, columns = 2 }: { stats: [value: string, label: string][]; columns?: number }) {
  return (
    <View style={styles.stats}>
      {stats.map(([value, label]) => (
        <View
          key={label}
          style={[styles.stat, { minWidth: `${Math.floor(100 / columns)}%` }, columns === 2 && styles.half]}
        >
          <UserText style={styles.figure}>{value}</UserText>
          <Text style={D.font.meta}>{label}</Text>
        </View>
      ))}
    </View>
  );
}

export const layout = StyleSheet.create({
  /** Of what scrolls: cards on the page's grey. */
  page: { flexGrow: 1, padding: D.space.md, paddingBottom: D.space.xxl, gap: D.space.md },
  stack: { gap: D.space.md },
  beside: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  grow: { flex: 1 },
  amount: { fontSize: 30, fontWeight: '800', color: D.text },
});

const styles = StyleSheet.create({
  card: { borderRadius: D.radius.lg, backgroundColor: D.surface, overflow: 'hidden' },
  padded: { padding: D.space.lg, gap: D.space.md },
  top: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  title: { ...D.font.title, flex: 1 },
  heading: { ...D.font.name, marginTop: D.space.sm },
  hint: { ...D.font.meta, lineHeight: 18 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: D.space.sm },
  disc: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.page,
  },
  warning: {
    flexDirection: 'row',
    gap: D.space.sm,
    padding: D.space.md,
    borderRadius: D.radius.md,
    backgroundColor: '#FFF4E0',
  },
  row: { flexDirection: 'row', gap: D.space.lg },
  label: { ...D.font.body, color: D.textSecondary, maxWidth: '50%' },
  end: { flex: 1, alignItems: 'flex-end' },
  value: { ...D.font.body, fontWeight: '600', maxWidth: '100%' },
  stats: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: D.space.lg },
  stat: { gap: 2, paddingEnd: D.space.sm },
  half: { width: '50%' },
  figure: { fontSize: 17, fontWeight: '700', color: D.text },
});

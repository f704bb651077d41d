import type { PropsWithChildren } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { UserText } from '#/ui/UserText';
import { look } from '../look';

interface SectionCardProps extends PropsWithChildren {
  title: string;
  action: '+ Add' | 'Edit' | '✎ Edit';
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export const SectionCard = ({ title, action, onPress, style, children }: SectionCardProps) => (
  <View style={[look.card, styles.section, style]}>
    <View style={look.row}>
      <Text accessibilityRole="header" style={[D.font.title, look.grow]}>
        {title}
      </Text>
      <Pressable accessibilityRole="button" aria-label={`${t(title)}: ${t(action)}`} hitSlop={12} onPress={onPress}>
        <Text style={styles.action}>{action}</Text>
      </Pressable>
    </View>
    {children}
  </View>
);

/** A "choice" was picked from a list, and is read in the user's language; the rest stands as it was typed. */
export type Fact = [label: string, value: string, kind?: 'choice'];

export const Facts = ({ facts, framed, children }: PropsWithChildren<{ facts: Fact[]; framed?: boolean }>) => (
  <View style={[styles.facts, framed && styles.framed]}>
    {facts.map(([label, value, kind]) => (
      <View key={label} style={styles.fact}>
        <UserText style={styles.label}>{`${t(label)}:`}</UserText>
        <UserText style={styles.value}>{kind ? t(value) : value}</UserText>
      </View>
    ))}
    {children}
  </View>
);

/** Neither has an action: the server has no call for them. */
export const EntryActions = () => (
  <View style={styles.actions}>
    <Text style={styles.small}>Edit</Text>
    <Text style={styles.small}>Delete</Text>
  </View>
);

export const Entry = ({ title, lines }: { title: string; lines: string[] }) => (
  <View style={styles.fact}>
    <View style={styles.dot} />
    <View style={styles.lines}>
      <UserText style={[D.font.name, styles.line]}>{title}</UserText>
      {lines.map((line, index) => (
        <UserText key={index} style={[D.font.meta, styles.line]}>
          {line}
        </UserText>
      ))}
      <EntryActions />
    </View>
  </View>
);

export const NoEntries = ({ children }: { children: string }) => <Text style={D.font.meta}>{children}</Text>;

const styles = StyleSheet.create({
  section: { gap: D.space.md },
  action: { ...D.font.action, color: D.primary },
  facts: { gap: 6 },
  framed: { padding: D.space.md, borderRadius: D.radius.md, backgroundColor: D.page },
  fact: { flexDirection: 'row', gap: 10 },
  label: { ...D.font.meta, fontSize: 14, width: 114, flexShrink: 0 },
  // A long address has no blank to break at, and would push its way out of the card.
  value: { flexShrink: 1, minWidth: 0, fontSize: 14, color: D.text },
  dot: { width: 8, height: 8, marginTop: 6, borderRadius: 4, backgroundColor: D.primary },
  lines: { flex: 1, gap: 2, alignItems: 'flex-start' },
  line: { maxWidth: '100%' },
  actions: { flexDirection: 'row', gap: D.space.lg, paddingTop: D.space.xs },
  small: { ...D.font.action, fontSize: 13 },
});

import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Avatar } from '#/ui/Avatar';
import { VerifiedMark } from '#/ui/VerifiedMark';
import type { PersonSummary } from '../records';

/** `children` are its buttons. */
interface PersonRowProps extends PropsWithChildren {
  person: PersonSummary;
  /** In place of the bio; empty for no second line. */
  caption?: string;
  avatar?: number;
  onPress?: () => void;
}

export function PersonRow({ person, caption, avatar = 48, onPress, children }: PersonRowProps) {
  const line = caption ?? person.bio;
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole={onPress && 'button'}
        disabled={!onPress}
        onPress={onPress}
        style={({ pressed }) => [styles.person, { flexBasis: avatar + 112 }, pressed && { opacity: 0.6 }]}
      >
        <Avatar image={person.image} size={avatar} />
        <View style={styles.texts}>
          <View style={styles.nameRow}>
            <Text notranslate={!!person.name} numberOfLines={1} style={styles.name}>
              {person.name || 'Unknown'}
            </Text>
            {person.verifiedBadge ? <VerifiedMark /> : null}
          </View>
          {line ? (
            <Text notranslate={!caption} numberOfLines={caption ? 2 : 1} style={styles.line}>
              {line}
            </Text>
          ) : null}
        </View>
      </Pressable>
      {children ? <View style={styles.buttons}>{children}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // In large text the buttons go below.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: D.space.sm,
    paddingHorizontal: D.space.lg,
  },
  person: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: D.space.md, paddingVertical: D.space.sm },
  buttons: { flexDirection: 'row', gap: D.space.sm, marginStart: 'auto' },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  nameRow: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: D.space.xs },
  name: { ...D.font.name, flexShrink: 1 },
  line: { ...D.font.meta, maxWidth: '100%' },
});

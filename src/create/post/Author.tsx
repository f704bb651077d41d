import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { lineStart } from '#/i18n/lineStart';
import { Avatar } from '#/ui/Avatar';
import { UserText } from '#/ui/UserText';
import type { DraftProps } from './draft';

/** Who posts, how they feel, with whom they are, and who will see it. */
export function Author({
  draft: { feeling, tagged, audience },
  change,
  onTagged,
}: DraftProps & { onTagged: () => void }) {
  const { user } = useUser();
  const open = audience === 'Public';
  return (
    <View style={styles.row}>
      <Avatar image={user?.image} size={44} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.line}>
          {lineStart}
          {user?.name ? <UserText style={D.font.name}>{user.name}</UserText> : <Text style={D.font.name}>You</Text>}
          {feeling ? (
            <Text>
              {' is feeling '}
              {feeling.emoji} <Text style={D.font.name}>{feeling.label}</Text>
            </Text>
          ) : null}
          {tagged.length ? (
            <Text accessibilityRole="link" onPress={onTagged}>
              {' with '}
              <UserText style={D.font.name}>{tagged[0].name}</UserText>
              {tagged.length === 2 ? ' and ' : null}
              {tagged.length === 2 ? <UserText style={D.font.name}>{tagged[1].name}</UserText> : null}
              {tagged.length > 2 ? ` and ${tagged.length - 1} others` : null}
            </Text>
          ) : null}
        </Text>
        <Pressable
          accessibilityRole="button"
          hitSlop={10}
          onPress={() => change({ audience: open ? 'Private' : 'Public' })}
          style={({ pressed }) => [styles.chip, pressed && { opacity: 0.7 }]}
        >
          <Ionicons name={open ? 'earth' : 'lock-closed'} size={13} color={D.onPrimarySoft} />
          <Text style={styles.chipText}>{open ? 'Public' : 'Only me'}</Text>
          <Ionicons name="caret-down" size={11} color={D.onPrimarySoft} />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.md,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: D.space.xs },
  line: { ...D.font.body, maxWidth: '100%' },
  chip: {
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: D.space.sm,
    borderRadius: D.radius.sm,
    backgroundColor: D.primarySoft,
  },
  chipText: { fontSize: 12, fontWeight: '600', color: D.onPrimarySoft },
});

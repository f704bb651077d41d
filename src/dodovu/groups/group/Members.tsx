import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useNow } from '#/core/useNow';
import type { ServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { Loaded } from '#/ui/Loaded';
import { UserText } from '#/ui/UserText';
import { loadError, ROLE_LABEL } from '../groups';
import type { GroupMember } from '../records';
import { ago } from '../when';

interface MembersProps {
  members: ServerData<GroupMember[]>;
  onOpen: (person: GroupMember['user']) => void;
}

export function Members({ members, onOpen }: MembersProps) {
  const now = useNow();
  return (
    <Loaded from={members} failed={loadError(members.error)}>
      {(rows) =>
        rows.map(({ _id, user, role, joinedAt }) => (
          <Pressable
            key={_id}
            accessibilityRole="button"
            onPress={() => onOpen(user)}
            style={({ pressed }) => [styles.row, pressed && { backgroundColor: D.page }]}
          >
            <Avatar image={user.image} size={44} />
            <View style={styles.texts}>
              <UserText numberOfLines={1} style={D.font.name}>
                {user.name}
              </UserText>
              <Text notranslate style={[D.font.meta, role !== 'member' && styles.staff]}>
                {t(ROLE_LABEL[role] ?? 'Joined {{when}}', { when: ago(joinedAt, now) })}
              </Text>
            </View>
          </Pressable>
        ))
      }
    </Loaded>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  texts: { flex: 1, gap: 2 },
  staff: { color: D.primary, fontWeight: '600' },
});

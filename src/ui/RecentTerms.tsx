import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { UserText } from './UserText';

interface RecentTermsProps {
  terms: readonly { id: number; term: string }[];
  onPick: (term: string) => void;
  onClear: () => void;
}

/** What the user has searched for before; nothing while there is none. It stands in a list's header or footer. */
export function RecentTerms({ terms, onPick, onClear }: RecentTermsProps) {
  if (!terms.length) return null;
  return (
    <View>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          Recent Searches
        </Text>
        <Pressable accessibilityRole="button" onPress={onClear}>
          <Text style={styles.clear}>Clear</Text>
        </Pressable>
      </View>
      {terms.map(({ id, term }) => (
        <Pressable
          key={id}
          accessibilityRole="button"
          onPress={() => onPick(term)}
          style={({ pressed }) => [styles.row, pressed && { backgroundColor: D.page }]}
        >
          <Ionicons name="time-outline" size={20} color={D.textSecondary} />
          <UserText numberOfLines={1} style={styles.term}>
            {term}
          </UserText>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingStart: D.space.lg },
  title: { ...D.font.name, fontWeight: '700' },
  clear: { ...D.font.action, color: D.danger, paddingHorizontal: D.space.lg, paddingVertical: D.space.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, minHeight: 44, paddingHorizontal: D.space.lg },
  term: { ...D.font.body, flexShrink: 1 },
});

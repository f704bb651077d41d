import {
  ActivityIndicator,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { UserText } from '#/ui/UserText';
import { VerifiedMark } from '#/ui/VerifiedMark';
import { activeMentionQuery, insertMention } from './text/mentions';
import type { MentionCandidate } from './text/mentionsApi';
import { useMentionSuggestions } from './text/useMentionSuggestions';

interface MentionSuggestionListProps {
  /** What stands in the field. */
  text: string;
  /** Gets the text with the mention completed. */
  onPick: (text: string, person: MentionCandidate) => void;
  style?: StyleProp<ViewStyle>;
}

/** Whoever may be meant while a text ends in an at sign and the beginning of a name. */
export function MentionSuggestionList(props: MentionSuggestionListProps) {
  const query = activeMentionQuery(props.text);
  // Every mention begins with an empty list.
  return query === undefined ? null : <Suggestions {...props} query={query} />;
}

function Suggestions({ text, query, onPick, style }: MentionSuggestionListProps & { query: string }) {
  const { users, loading } = useMentionSuggestions(query);
  if (!users.length)
    return loading ? (
      <View style={[styles.list, style]}>
        <ActivityIndicator color={D.primary} style={styles.loading} />
      </View>
    ) : null;
  return (
    <ScrollView style={[styles.list, style]} keyboardShouldPersistTaps="always">
      {users.map((person) => (
        <Pressable
          key={person._id}
          accessibilityRole="button"
          accessibilityLabel={t('Mention {{name}}', { name: person.name })}
          onPress={() => onPick(insertMention(text, person.handle), person)}
          style={({ pressed }) => [styles.row, pressed && { backgroundColor: D.page }]}
        >
          <Avatar image={person.image} size={36} />
          <View style={styles.texts}>
            <View style={styles.name}>
              <UserText numberOfLines={1} style={styles.nameText}>
                {person.name}
              </UserText>
              {person.verifiedBadge ? <VerifiedMark /> : null}
            </View>
            <UserText numberOfLines={1} style={D.font.meta}>{`@${person.handle}`}</UserText>
          </View>
        </Pressable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: {
    flexGrow: 0,
    flexShrink: 1,
    maxHeight: 224,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
    backgroundColor: D.surface,
  },
  loading: { padding: 14 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 6,
  },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: D.space.xs },
  nameText: { ...D.font.name, flexShrink: 1 },
});

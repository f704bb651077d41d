import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { AlertText } from '#/ui/AlertText';
import { Avatar } from '#/ui/Avatar';
import { Button } from '#/ui/form/Button';
import { SearchField } from '#/ui/form/SearchField';
import { Sheet } from '#/ui/Sheet';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { darkColors, look } from '../room/look';
import type { LiveInvitee } from './records';
import { useInvitations } from './useInvitations';

const isFree = ({ watching, invited }: LiveInvitee) => !watching && !invited;

/** Drawn only while it is open, so that each opening starts afresh. */
export function InviteSheet({ streamId, onClose }: { streamId: string; onClose: () => void }) {
  const { search, people, loading, error, chosen, toggle, send, sending } = useInvitations(streamId, onClose);
  const nobodyFree = !people.some(isFree);
  const footer = (
    <View style={[look.buttons, styles.inset]}>
      <Button
        title="Invite all"
        variant="plain"
        colors={darkColors}
        disabled={nobodyFree || sending}
        onPress={() => send({ all: true })}
        style={[look.half, (nobodyFree || sending) && styles.dimmed]}
      />
      <Button
        title={chosen.length ? `Invite ${chosen.length}` : 'Invite'}
        colors={darkColors}
        disabled={!chosen.length}
        loading={sending}
        onPress={() => send({ userIds: chosen })}
        style={look.half}
      />
    </View>
  );
  return (
    <Sheet dark visible title="Invite followers to watch" onClose={onClose} scrolls={false} footer={footer}>
      <SearchField
        dark
        placeholder="Search followers"
        value={search.typed}
        onChangeText={search.setTyped}
        style={styles.search}
      />
      {error ? <AlertText style={[look.error, styles.inset]}>{error}</AlertText> : null}
      <ScrollView
        key={search.term}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        contentContainerStyle={styles.rows}
      >
        {people.map((person) => (
          <Row
            key={person._id}
            person={person}
            chosen={chosen.includes(person._id)}
            onPress={() => toggle(person._id)}
          />
        ))}
        {people.length || error ? null : (
          <View style={look.middle}>
            {loading ? (
              <Spinner color={V.text} />
            ) : (
              <Text style={styles.none}>
                {search.term
                  ? 'No followers match that name.'
                  : 'You have no followers to invite yet. Share the link instead.'}
              </Text>
            )}
          </View>
        )}
      </ScrollView>
    </Sheet>
  );
}

function Row({ person, chosen, onPress }: { person: LiveInvitee; chosen: boolean; onPress: () => void }) {
  const free = isFree(person);
  return (
    <Pressable role="checkbox" aria-checked={free && chosen} disabled={!free} onPress={onPress} style={styles.row}>
      <Avatar image={person.image} size={40} />
      <View style={styles.names}>
        <UserText numberOfLines={1} style={styles.name}>
          {person.name}
        </UserText>
        {free ? null : <Text style={V.font.meta}>{person.watching ? 'Watching now' : 'Invited'}</Text>}
      </View>
      {free ? (
        <Ionicons
          name={chosen ? 'checkmark-circle' : 'ellipse-outline'}
          size={24}
          color={chosen ? V.accent : V.textTertiary}
        />
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  inset: { marginHorizontal: V.space.lg, marginTop: V.space.md },
  search: { marginHorizontal: V.space.lg },
  // Of one height, so that the field stays under the finger while a search narrows it down.
  list: { height: 340, flexGrow: 0, flexShrink: 1, marginTop: V.space.sm },
  rows: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: V.space.md, height: 56, paddingHorizontal: V.space.lg },
  names: { flex: 1, alignItems: 'flex-start' },
  name: { ...V.font.name, fontWeight: '600', maxWidth: '100%' },
  none: { ...V.font.body, color: V.textSecondary, textAlign: 'center' },
  dimmed: { opacity: 0.4 },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Avatar } from '#/ui/Avatar';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { personRow } from '../inbox/PersonLine';

const sampleNames = ['Aisha Rahman', 'Daniel Okafor', 'Meera Nair'];

export default function InviteFriends() {
  return (
    <ScrollScreen title="Invite a Friend" actions={<Ionicons name="search" size={22} color={D.text} />}>
      <NavRow icon="share-social-outline" title="Share Invite Link" end={null} />
      <Text style={styles.heading}>Contacts</Text>
      {sampleNames.map((name) => (
        <View key={name} style={personRow}>
          <Avatar size={36} />
          <UserText style={D.font.name}>{name}</UserText>
        </View>
      ))}
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  heading: { ...D.font.action, paddingHorizontal: D.space.lg, paddingVertical: D.space.sm },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { openAppSettings } from '#/core/links';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';

const promises = [
  ['lock-closed-outline', 'Numbers are scrambled on your phone before anything is sent.'],
  ['trash-outline', "We don't keep your contacts — they're matched and thrown away."],
  ['eye-off-outline', "People who've chosen not to be found won't show up, and we never show anyone's number."],
] as const;

/** What happens with the contacts, before the phone asks for them. */
export const Explanation = ({
  denied,
  onStart,
  onLeave,
}: {
  denied: boolean;
  onStart: () => void;
  onLeave: () => void;
}) => (
  <ScrollView contentContainerStyle={styles.page}>
    <View style={styles.badge}>
      <Ionicons name="people" size={44} color={D.primary} />
    </View>
    <Text accessibilityRole="header" style={styles.title}>
      Find people you know on Plendi
    </Text>
    <Text style={styles.lead}>
      {"We'll check the phone numbers in your contacts against people on Plendi, so you can follow them."}
    </Text>
    <View style={styles.promises}>
      {promises.map(([icon, text]) => (
        <View key={icon} style={styles.promise}>
          <Ionicons name={icon} size={22} color={D.primary} />
          <Text style={styles.promised}>{text}</Text>
        </View>
      ))}
    </View>
    {denied ? <Text style={styles.denied}>Contacts access was not allowed.</Text> : null}
    {denied ? (
      <Button title="Open settings" onPress={openAppSettings} />
    ) : (
      <Button title="Find friends" label="Find friends from your contacts" onPress={onStart} />
    )}
    <Pressable accessibilityRole="button" onPress={onLeave} style={styles.leave}>
      <Text style={styles.notNow}>Not now</Text>
    </Pressable>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: D.space.md, padding: D.space.xxl, paddingBottom: D.space.md },
  badge: {
    width: 88,
    height: 88,
    borderRadius: 44,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: D.space.sm,
    backgroundColor: D.primarySoft,
  },
  title: { ...D.font.title, fontSize: 22, textAlign: 'center' },
  lead: { ...D.font.body, color: D.textSecondary, textAlign: 'center' },
  promises: { flexGrow: 1, gap: D.space.xl, paddingVertical: D.space.lg },
  promise: { flexDirection: 'row', alignItems: 'center', gap: D.space.lg },
  promised: { ...D.font.body, flex: 1 },
  denied: { ...D.font.action, color: D.danger, textAlign: 'center' },
  leave: { alignSelf: 'center', padding: D.space.md },
  notNow: { ...D.font.name, color: D.primary },
});

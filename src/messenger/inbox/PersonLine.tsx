import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { UserText } from '#/ui/UserText';

/** The middle of a person's row. */
export const PersonLine = ({ name, hint }: { name: string; hint: string }) => (
  <View style={styles.texts}>
    <UserText numberOfLines={1} style={styles.name}>
      {name}
    </UserText>
    <Text numberOfLines={1} style={D.font.meta}>
      {hint}
    </Text>
  </View>
);

export const personRow = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: D.space.md,
  paddingHorizontal: D.space.lg,
  paddingVertical: D.space.sm,
} as const;

const styles = StyleSheet.create({
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  name: { ...D.font.name, fontSize: 16, maxWidth: '100%' },
});

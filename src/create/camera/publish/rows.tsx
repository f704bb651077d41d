import Ionicons from '@expo/vector-icons/Ionicons';
import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Avatar } from '#/ui/Avatar';
import type { IconName } from '#/ui/IconButton';
import type { Details } from './records';

interface RowProps extends PropsWithChildren {
  label: string;
  icon: IconName;
  onPress?: () => void;
}

export const Row = ({ label, icon, onPress, children }: RowProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Ionicons name={icon} size={20} color={D.textSecondary} />
    <Text style={styles.label}>{label}</Text>
    {children}
  </Pressable>
);

const MOST_FACES = 10;

export const Faces = ({ people }: { people: Details['tagged'] }) => (
  <View style={styles.faces}>
    {people.slice(0, MOST_FACES).map(({ _id, name, image }) => (
      <View key={_id} style={styles.face}>
        <Avatar image={image} size={22} label={name} />
      </View>
    ))}
    {people.length > MOST_FACES ? (
      <View style={styles.face}>
        <Text style={styles.more}>...</Text>
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  pressed: { opacity: 0.6 },
  label: { ...D.font.body, flex: 1 },
  faces: { flexDirection: 'row' },
  face: {
    width: 24,
    height: 24,
    marginStart: -8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    borderWidth: 1,
    borderColor: D.surface,
    backgroundColor: '#CCCCCC',
  },
  more: { fontSize: 12, lineHeight: 14, color: D.text },
});

import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { leftToRight } from '#/i18n/leftToRight';
import { Avatar } from '#/ui/Avatar';
import { UserText } from '#/ui/UserText';
import type { PhoneContactRow } from './contactRows';

/** `children` stand at the end of the row. */
interface ContactRowProps extends PropsWithChildren {
  contact: PhoneContactRow;
  onPress?: () => void;
}

const SIZE = 44;

export function ContactRow({ contact: { name, number, thumbnailPath }, onPress, children }: ContactRowProps) {
  const content = (
    <>
      {thumbnailPath ? (
        <Avatar image={thumbnailPath} size={SIZE} />
      ) : (
        <View style={styles.disc}>
          <UserText style={styles.letter}>{[...name.trim()][0]?.toUpperCase() ?? '?'}</UserText>
        </View>
      )}
      <View style={styles.texts}>
        {name ? (
          <UserText numberOfLines={1} style={styles.name}>
            {name}
          </UserText>
        ) : null}
        <UserText numberOfLines={1} style={name ? D.font.meta : styles.name}>
          {leftToRight(number)}
        </UserText>
      </View>
      {children}
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
      {content}
    </Pressable>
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
  pressed: { backgroundColor: D.raised },
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.fill,
  },
  letter: { fontSize: 18, fontWeight: '600', color: D.textSecondary },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  name: { ...D.font.name, fontSize: 16, maxWidth: '100%' },
});

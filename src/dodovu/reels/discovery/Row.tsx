import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { VerifiedMark } from '#/ui/VerifiedMark';
import { directionOf } from '#/i18n/directionOf';

/** With its sign, which has no direction of its own and would stand behind a word in other letters. */
export const hashed = (tag: string) => `${directionOf(tag)}#${tag}`;

export const postsLabel = (n: number) => (n === 1 ? t('1 post') : t('{{n}} posts', { n }));

interface RowProps {
  /** Before the texts. */
  lead: ReactNode;
  /** Both texts are shown as they are given. */
  title: string;
  second?: string;
  titleLines?: number;
  color?: string;
  verified?: boolean;
  end?: ReactNode;
  onPress: () => void;
}

/** Every row of the search has this shape. */
export function Row({ lead, title, second, titleLines = 1, color = D.text, verified, end, onPress }: RowProps) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: D.page }]}
    >
      {lead}
      <View style={styles.texts}>
        <View style={styles.line}>
          <UserText numberOfLines={titleLines} style={[styles.title, { color }]}>
            {title}
          </UserText>
          {verified ? <VerifiedMark /> : null}
        </View>
        {second ? (
          <View style={styles.line}>
            <UserText numberOfLines={1} style={styles.second}>
              {second}
            </UserText>
          </View>
        ) : null}
      </View>
      {end}
    </Pressable>
  );
}

/** An icon in a circle; without one, the sign of hashtags. */
export function Disc({ icon, color = D.text, size = 44 }: { icon?: IconName; color?: string; size?: number }) {
  const backgroundColor = icon ? D.page : D.primarySoft;
  return (
    <View aria-hidden style={[styles.disc, { width: size, height: size, backgroundColor }]}>
      {icon ? (
        <Ionicons name={icon} size={size / 2 - 2} color={color} />
      ) : (
        <Text allowFontScaling={false} style={[styles.sign, { fontSize: size / 2 }]}>
          #
        </Text>
      )}
    </View>
  );
}

interface HeadingProps {
  title: string;
  icon?: ReactNode;
  link?: string;
  /** Without it there is no link. */
  onPress?: () => void;
}

export function Heading({ title, icon, link = 'See all', onPress }: HeadingProps) {
  return (
    <View style={styles.heading}>
      {icon}
      <Text accessibilityRole="header" style={styles.headingText}>
        {title}
      </Text>
      {onPress ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`${t(link)}: ${t(title)}`}
          hitSlop={12}
          onPress={onPress}
        >
          <Text style={styles.link}>{link}</Text>
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    minHeight: 48,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  texts: { flex: 1, gap: 2 },
  // As wide as its text, so that a name in another script stays beside its picture.
  line: { flexDirection: 'row', alignItems: 'center', gap: D.space.xs },
  title: { ...D.font.name, flexShrink: 1 },
  second: { ...D.font.meta, flexShrink: 1 },
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: D.radius.pill },
  sign: { fontWeight: '700', color: D.primary },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: D.space.lg,
    paddingTop: D.space.lg,
    paddingBottom: D.space.xs,
  },
  headingText: { ...D.font.title, flex: 1 },
  link: { ...D.font.action, color: D.primary },
});

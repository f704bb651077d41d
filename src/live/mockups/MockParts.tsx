/*
 * Gives the mock-up screens their shared pieces: an avatar with a rim, a header with host and
 * figures, and a footer with a text field. They hold no data of their own; the header draws what
 * it is given and reports just the close button, the footer just the gift button.
 */
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { useKeyboardOcclusion } from '#/core/keyboardOcclusion';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { IconButton } from '#/ui/IconButton';
import { UserText } from '#/ui/UserText';
import { Figure } from '../room/Figure';
import type { LiveStream } from '../room/records';

/**
 * The avatar's 46 and a rim of 2 on either side make 50, so the radius of 25 gives a full circle.
 */
export const RimmedAvatar = ({ image }: { image: string }) => (
  <View style={styles.rim}>
    <Avatar image={image} size={46} />
  </View>
);

/**
 * Asks for three fields rather than a whole LiveStream, so that the built-in samples, which have
 * no channel, fit as well.
 */
interface MockHeaderProps {
  stream: Pick<LiveStream, 'hoster' | 'coins' | 'viewers_count'>;
  /** On the button of somebody who isn't followed. */
  follow: string;
  onClose: () => void;
}

/**
 * `follow` is ignored for a host who is followed already: the label is then "Following". The names
 * take the width that the figures and the button leave, and are cut to one line.
 */
export const MockHeader = ({ stream: { hoster, coins, viewers_count }, follow, onClose }: MockHeaderProps) => (
  <View style={styles.row}>
    <RimmedAvatar image={hoster.image} />
    <View style={styles.names}>
      <UserText numberOfLines={1} style={styles.name}>
        {hoster.name}
      </UserText>
      <Text numberOfLines={1} style={styles.follow}>
        {hoster.is_following ? 'Following' : follow}
      </Text>
    </View>
    <Figure of="Gift coins" value={coins} />
    <Figure of="Viewers" value={viewers_count} />
    <IconButton icon="close" label="Close" color={V.text} onPress={onClose} />
  </View>
);

/**
 * Without `smiley` the emoji button is left out. The gift button is drawn either way, and without
 * `onGift` a press on it does nothing.
 */
export function MockFooter({ smiley, onGift }: { smiley?: boolean; onGift?: () => void }) {
  // Lifts the row by as much as the keyboard covers. It is a margin, so the row's own padding
  // stays.
  const keyboard = useKeyboardOcclusion();
  return (
    <View style={[styles.row, styles.footer, { marginBottom: keyboard }]}>
      {smiley ? <IconButton icon="happy-outline" label="Emojis" color={V.text} /> : null}
      <TextInput
        accessibilityLabel={t('Type a message...')}
        placeholder="Type a message..."
        placeholderTextColor={V.textSecondary}
        style={styles.input}
      />
      <IconButton icon="send" label="Send" color={V.text} />
      <IconButton icon="gift" label="Send a gift" color={V.accent} onPress={onGift} />
      <IconButton icon="share-social-outline" label="Share" color={V.text} />
    </View>
  );
}

/**
 * `footer` is applied after `row`, so its gap replaces the 6. `minWidth: 0` lets the field shrink
 * below its natural width in a browser, where the buttons would otherwise be pushed out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: V.space.md },
  rim: { borderRadius: 25, borderWidth: 2, borderColor: 'rgba(255,255,255,0.9)' },
  names: { flex: 1, alignItems: 'flex-start', gap: 2 },
  name: { ...V.font.name, maxWidth: '100%' },
  follow: {
    ...V.font.railCount,
    lineHeight: 22,
    maxWidth: '100%',
    paddingHorizontal: V.space.sm,
    borderRadius: 11,
    backgroundColor: V.accent,
  },
  footer: { gap: V.space.md },
  input: {
    flex: 1,
    minWidth: 0,
    height: 42,
    paddingHorizontal: 14,
    borderRadius: V.radius.pill,
    fontSize: 14,
    color: V.text,
    backgroundColor: V.glass,
  },
});

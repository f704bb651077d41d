import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { VideoPalette as V } from '#/core/theme/palette';
import { lineStart } from '#/i18n/lineStart';
import { UserText } from '#/ui/UserText';
import { shortName } from './chat';
import { GOLD } from './look';
import type { LiveMessage } from './records';

interface ChatLineProps {
  line: LiveMessage;
  /** For a sender who has none. */
  name?: string;
  /** A long line is cut. */
  short?: boolean;
}

export function ChatLine({ line: { text, sender, system, giftImageUrl }, name: otherwise, short }: ChatLineProps) {
  const gift = mediaUrl(giftImageUrl);
  const name = !system && (sender?.name || otherwise);
  return (
    <View style={[styles.bubble, !!gift && styles.gift]}>
      <UserText
        numberOfLines={short ? (system ? 2 : 3) : undefined}
        style={[styles.text, system && (gift ? styles.giftText : styles.notice)]}
      >
        {lineStart}
        {name ? <UserText style={styles.name}>{`${shortName(name)}${lineStart}  `}</UserText> : null}
        {/* Set apart, a line in another script keeps its signs in place. */}
        {system ? text : `\u2068${text}\u2069`}
      </UserText>
      {gift ? <Image source={{ uri: gift }} contentFit="contain" style={styles.picture} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: V.space.sm,
    maxWidth: '100%',
    marginTop: V.space.xs,
    paddingHorizontal: 10,
    paddingVertical: 5,
    borderRadius: 12,
    backgroundColor: V.scrimStrong,
  },
  gift: { paddingVertical: 3, backgroundColor: 'rgba(214,24,74,0.7)' },
  text: { ...V.font.body, flexShrink: 1, minWidth: 0 },
  name: { fontWeight: '700', color: GOLD },
  notice: { fontWeight: '600', color: '#B9F6CA' },
  giftText: { fontWeight: '600' },
  picture: { width: 26, height: 26, borderRadius: V.radius.sm },
});

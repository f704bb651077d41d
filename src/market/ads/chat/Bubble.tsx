import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { UserText } from '#/ui/UserText';
import type { ProductChatMessage } from './records';

export function Bubble({ message, viewerId }: { message: ProductChatMessage; viewerId: string }) {
  const own = !!viewerId && message.senderId === viewerId;
  return (
    <View style={[styles.bubble, own ? styles.own : styles.other]}>
      <UserText
        selectable
        accessibilityLabel={own ? `${t('You')}: ${message.message}` : undefined}
        style={[D.font.body, own && { color: D.onPrimary }]}
      >
        {message.message}
      </UserText>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    maxWidth: '75%',
    marginHorizontal: D.space.md,
    marginVertical: 3,
    paddingHorizontal: D.space.md,
    paddingVertical: D.space.sm,
    borderRadius: D.radius.xl,
  },
  own: { alignSelf: 'flex-end', backgroundColor: D.primary },
  other: { alignSelf: 'flex-start', backgroundColor: D.raised },
});

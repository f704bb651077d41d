import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { dial } from '#/core/links';
import { DodovuPalette as D } from '#/core/theme/palette';
import { leftToRight } from '#/i18n/leftToRight';
import { Avatar } from '#/ui/Avatar';
import { Sheet } from '#/ui/Sheet';
import { UserText } from '#/ui/UserText';
import type { ListingAd } from '../records';
import { callNumber } from './contact';

/** Who will answer, what to ask for, and the number. */
export const CallSheet = ({ ad, onClose }: { ad: ListingAd; onClose: () => void }) => (
  <Sheet visible title="Call" closeOnBack={false} onClose={onClose}>
    <View style={styles.content}>
      <View style={styles.seller}>
        <Avatar image={ad.userinfo?.image} size={D.avatar.lg} />
        <UserText numberOfLines={2} style={styles.name}>
          {ad.userinfo?.name}
        </UserText>
      </View>
      <Text style={styles.reminder}>
        {"Don't forget to mention the property Title "}
        <UserText style={styles.title}>{`\u2068${ad.shortTitle}\u2069`}</UserText>
        {' when you call.'}
      </Text>
      <Pressable
        accessibilityRole="button"
        onPress={() => void dial(callNumber(ad.phoneNo))}
        style={({ pressed }) => [styles.button, pressed && { opacity: 0.7 }]}
      >
        <Ionicons name="call" size={22} color={D.online} />
        <UserText numberOfLines={1} style={styles.number}>
          {leftToRight(ad.phoneNo)}
        </UserText>
      </Pressable>
    </View>
  </Sheet>
);

const styles = StyleSheet.create({
  content: { gap: D.space.lg, paddingHorizontal: D.space.lg, paddingBottom: D.space.sm },
  seller: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingBottom: D.space.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: D.divider,
  },
  name: { ...D.font.title, flex: 1 },
  reminder: { ...D.font.body, lineHeight: 22, color: D.textSecondary, textAlign: 'center' },
  title: { fontWeight: '700', color: D.danger },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: D.space.md,
    height: 54,
    paddingHorizontal: D.space.lg,
    borderRadius: D.radius.lg,
    backgroundColor: D.raised,
  },
  number: { flexShrink: 1, fontSize: 21, fontWeight: '700', color: D.danger },
});

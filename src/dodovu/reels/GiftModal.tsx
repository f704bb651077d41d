import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useEffect } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { giveWay, takesPlace } from '#/ui/doubleTap';
import { Button } from '#/ui/form/Button';
import { Sheet } from '#/ui/Sheet';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { fetchGifts, fetchWallet, type Gift } from './giftsApi';

interface GiftModalProps {
  visible: boolean;
  onClose: () => void;
  /** The sheet sends nothing itself, and stays open. */
  onSendGift: (gift: Gift) => void;
  /** Adds the button "Get coins". */
  onRecharge?: () => void;
  /** No gift can be chosen meanwhile. */
  sending?: boolean;
}

/** The gifts and the viewer's coins, loaded anew at every opening. */
export const GiftModal = ({ visible, ...sheet }: GiftModalProps) => (visible ? <GiftSheet {...sheet} /> : null);

function GiftSheet({ onClose, onSendGift, onRecharge, sending = false }: Omit<GiftModalProps, 'visible'>) {
  const userId = useUser().user?._id;
  const catalogue = useServerData({ name: ['gifts'], load: fetchGifts, gcTime: 0 });
  // Loaded anew after a gift that failed: too few coins are a surprise, and a gift whose answer was lost has cost some.
  const wallet = useServerData({
    name: ['gift balance'],
    load: () => fetchWallet(userId),
    enabled: !!userId && !sending,
    gcTime: 0,
  });
  // What is left isn't known when that load fails, too.
  const coins = wallet.error ? undefined : wallet.data?.coins;
  // The second half of a double tap on the button that opens it would pay for a gift.
  useEffect(giveWay, []);

  return (
    <Sheet
      visible
      onClose={onClose}
      label="Send a gift"
      scrolls={false}
      footer={onRecharge ? <Button title="Get coins" onPress={onRecharge} style={styles.recharge} /> : null}
    >
      <View style={styles.head}>
        <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
          Send a gift
        </Text>
        <View accessible accessibilityLabel={`${t('Your coins')}: ${coins ?? '—'}`} style={styles.balance}>
          <View style={styles.coin} />
          <Text style={styles.coins}>{coins ?? '—'}</Text>
        </View>
      </View>
      <View style={styles.body}>
        {catalogue.fetching || (wallet.fetching && !wallet.data) ? (
          <Spinner />
        ) : catalogue.data?.length ? (
          <ScrollView contentContainerStyle={styles.grid}>
            {catalogue.data.map((gift) => (
              <GiftCell
                key={gift._id}
                gift={gift}
                locked={coins !== undefined && coins < gift.coinCost}
                sending={sending}
                onPress={takesPlace(() => onSendGift(gift))}
              />
            ))}
          </ScrollView>
        ) : (
          <Text style={styles.none}>No gifts are available right now.</Text>
        )}
      </View>
    </Sheet>
  );
}

interface GiftCellProps {
  gift: Gift;
  locked: boolean;
  sending: boolean;
  onPress: () => void;
}

function GiftCell({ gift, locked, sending, onPress }: GiftCellProps) {
  const uri = mediaUrl(gift.icon);
  return (
    <Pressable
      accessibilityRole="button"
      disabled={locked || sending}
      onPress={onPress}
      style={({ pressed }) => [styles.cell, { opacity: locked ? 0.4 : pressed || sending ? 0.7 : 1 }]}
    >
      <View style={styles.disc}>
        {uri ? (
          <Image source={{ uri }} contentFit="contain" style={styles.picture} />
        ) : (
          <Ionicons name="gift" size={28} color={V.accent} />
        )}
      </View>
      <UserText numberOfLines={1} style={styles.name}>
        {gift.name}
      </UserText>
      <Text numberOfLines={1} style={styles.price}>
        {gift.coinCost === 1 ? '1 coin' : `${gift.coinCost} coins`}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: D.space.md, paddingHorizontal: D.space.lg, height: 48 },
  title: { ...D.font.title, flex: 1 },
  balance: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 30,
    paddingHorizontal: D.space.md,
    borderRadius: D.radius.pill,
    backgroundColor: '#2B2D36',
  },
  coin: { width: 14, height: 14, borderRadius: 7, borderWidth: 2, borderColor: '#E0951A', backgroundColor: '#FACE15' },
  coins: { fontSize: 14, fontWeight: '700', color: V.text },
  body: { height: 224, justifyContent: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: D.space.sm },
  cell: { width: '25%', alignItems: 'center', gap: 2, paddingVertical: D.space.sm, paddingHorizontal: 2 },
  disc: {
    width: 52,
    height: 52,
    borderRadius: 26,
    marginBottom: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.raised,
  },
  picture: { width: 28, height: 28 },
  name: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: D.text },
  price: { fontSize: 12, lineHeight: 18, color: D.textSecondary },
  none: { ...D.font.body, color: D.textSecondary, textAlign: 'center', paddingHorizontal: D.space.xxl },
  recharge: { marginHorizontal: D.space.lg },
});

import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D, VideoPalette as V } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import type { Gift } from '#/dodovu/reels/giftsApi';
import { giveWay, takesPlace } from '#/ui/doubleTap';
import { Button } from '#/ui/form/Button';
import { Sheet } from '#/ui/Sheet';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { darkColors, GOLD } from '../room/look';
import { fetchRechargeGifts } from './viewerApi';

interface RechargeModalProps {
  onHide: () => void;
  onSendGift: (gift: Gift) => void;
  onRecharge: () => void;
}

/** For a viewer whose coins weren't enough: a cheaper gift, or more coins. */
export function RechargeModal({ onHide, onSendGift, onRecharge }: RechargeModalProps) {
  const gifts = useServerData({ name: ['gifts of a live'], load: fetchRechargeGifts });
  const closeAnd = (step: () => void) => {
    step();
    onHide();
  };
  // The second half of a double tap on the "OK" before it would pay for a gift.
  useEffect(giveWay, []);

  return (
    <Sheet
      dark
      visible
      title="Send a Gift"
      onClose={onHide}
      footer={
        <Button title="Recharge" colors={darkColors} onPress={() => closeAnd(onRecharge)} style={styles.button} />
      }
    >
      <View style={styles.grid}>
        {gifts.status === 'loading' ? <Spinner color={V.text} style={styles.spinner} /> : null}
        {gifts.data?.map((gift) => (
          <View key={gift._id} style={styles.third}>
            <Pressable
              accessibilityRole="button"
              onPress={takesPlace(() => closeAnd(() => onSendGift(gift)))}
              style={styles.cell}
            >
              <UserText numberOfLines={1} style={V.font.name}>
                {gift.name}
              </UserText>
              <Text style={styles.price}>{`🪙 ${gift.coinCost}`}</Text>
            </Pressable>
          </View>
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: D.space.md },
  spinner: { flex: 1, height: 120 },
  third: { width: '33.33%', padding: D.space.xs },
  cell: {
    alignItems: 'center',
    gap: 2,
    paddingVertical: D.space.md,
    borderRadius: V.radius.md,
    backgroundColor: V.glass,
  },
  price: { ...V.font.body, color: GOLD },
  button: { marginHorizontal: D.space.lg, marginTop: D.space.md },
});

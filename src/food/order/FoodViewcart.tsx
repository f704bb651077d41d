/*
 * Shows the food cart with its delivery options, voucher and total, and leads on to payment. The
 * amounts aren't stored: `totalsOf` works them out at every rendering from the cart, the chosen
 * option and the applied code. Checking out goes through `useCheckOut`, whose callback works out
 * the bill once more from the items it receives and hands that to the payment screen.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { mediaUrl } from '#/core/media/mediaUrl';
import type { ScreenProps } from '#/core/navigation/route';
import { AppColors } from '#/core/theme/AppColors';
import { DodovuPalette as D } from '#/core/theme/palette';
import { AmountRow } from '#/shop/AmountRow';
import { CartLines } from '#/shop/CartLines';
import { DeliveryOptions } from '#/shop/Choices';
import { money, plainMoney } from '#/shop/money';
import { foodshippingOptions, totalsOf } from '#/shop/totals';
import { useCheckOut } from '#/shop/useCheckOut';
import { VoucherModal } from '#/shop/VoucherModal';
import type { PromoCode } from '#/shop/vouchers';
import { Button } from '#/ui/form/Button';
import { ScrollScreen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { foodCart, useCart } from '../foodCart';
import { foodForm } from '../FoodColors';
import type { FoodCartLine } from '../records';

/**
 * An empty product name becomes undefined, so that `CartLines` sees a missing name and not a blank
 * one.
 */
const lookOf = ({ productname, images }: FoodCartLine) => ({
  name: productname || undefined,
  picture: mediaUrl(images),
});

export default function FoodViewcart({ navigation }: ScreenProps<'FoodViewcart'>) {
  const state = useCart();
  // The first option is chosen from the start, so there is a delivery option to calculate with at
  // every moment.
  const [option, setOption] = useState(foodshippingOptions[0]);
  // The code the user picked, which isn't yet a discount: whether it counts is for `totalsOf` to
  // say, through `voucher`.
  const [applied, setApplied] = useState<PromoCode>();
  const [choosing, setChoosing] = useState(false);
  // When a code is applied but no `voucher` comes back, the code is dropped during rendering.
  // React then renders again at once, and as `applied` is undefined by then, the condition fails
  // and there is no loop.
  const { subtotal, voucher, discount, total } = totalsOf(state.cart, option, applied);
  // The cart has fallen below its minimum.
  if (applied && !voucher) setApplied(undefined);

  // The bill must come from the `cartItems` handed in, not from the amounts on the screen, so that
  // items and total sent to payment belong together.
  const checkOut = useCheckOut(foodCart, (cartItems) => {
    const bill = totalsOf(cartItems, option, applied);
    // The button is disabled at a subtotal of 0 or less, but the items received here may differ
    // from those it was drawn with.
    if (bill.subtotal <= 0) return;
    // `promocode` is the voucher that counted in this bill, or null, and not simply the picked
    // code. `deliveryfees` is the whole option; the payment screen reads its `cost`.
    navigation.navigate('PaymentScreenFood', {
      cartItems,
      total: bill.total,
      promocode: bill.voucher ?? null,
      deliveryfees: option,
    });
  });

  const footer = (
    <View style={styles.footer}>
      <View>
        <AmountRow label="Total (Incl. fees & tax)" amount={money(total)} kind="total" />
        <Text style={D.font.meta}>{`See summary: ${money(total)}`}</Text>
      </View>
      <Button
        title="Checkout"
        colors={foodForm}
        disabled={subtotal <= 0}
        loading={checkOut.busy}
        onPress={() => void checkOut.run()}
      />
    </View>
  );
  return (
    <ScrollScreen title="CheckOut" actions={state.busy && state.status === 'ready' && <Spinner />} footer={footer}>
      <CartLines cart={foodCart} state={state} lookOf={lookOf} />
      <View style={styles.panel}>
        <AmountRow label="Sub Total" amount={money(subtotal)} />
        <Text accessibilityRole="header" style={D.font.name}>
          Delivery Options
        </Text>
        <DeliveryOptions
          rows={foodshippingOptions}
          chosen={option}
          tint={{ line: AppColors.purple, fill: AppColors.lightPurple }}
          onChoose={setOption}
        />
        <View style={styles.voucher}>
          <Text style={[styles.saving, discount > 0 && { color: D.online }]}>
            {discount > 0 ? `Voucher Amount : ${plainMoney(discount)}` : 'No yet selected any voucher'}
          </Text>
          <Button compact title="Discount Voucher" colors={foodForm} onPress={() => setChoosing(true)} />
        </View>
      </View>
      <VoucherModal
        visible={choosing}
        subtotal={subtotal}
        colors={foodForm}
        onApply={setApplied}
        onClose={() => setChoosing(false)}
      />
    </ScrollScreen>
  );
}

/**
 * The panel's automatic top margin moves it down to the footer when the cart lines don't fill the
 * screen.
 */
const styles = StyleSheet.create({
  panel: { gap: D.space.md, marginTop: 'auto', padding: D.space.lg },
  voucher: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  saving: { ...D.font.action, flex: 1 },
  footer: { gap: 10, paddingHorizontal: D.space.lg, paddingVertical: 10, borderTopWidth: 1, borderColor: D.hairline },
});

/*
 * Collects address, contact, door wish and payment method for a cart already totalled, and places
 * the order. Items, total, code and delivery option come from the route and aren't changed here.
 * `ShippingAddress` reports the address it shows, and that reported text is what gets ordered.
 * `handlePayment` checks the input and calls `placeOrder`, while `usePlacingOrder` keeps the
 * button loading.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { toast } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { AmountRow } from '#/shop/AmountRow';
import { BottomBar } from '#/shop/BottomBar';
import { PaymentMethods } from '#/shop/Choices';
import { money, plainMoney, twoDecimals } from '#/shop/money';
import type { PaymentMethod } from '#/shop/payments';
import { ShippingAddress } from '#/shop/ShippingAddress';
import { keepTotals } from '#/shop/keepTotals';
import { subtotalOf } from '#/shop/totals';
import { Button } from '#/ui/form/Button';
import { SwitchRow } from '#/ui/form/SwitchRow';
import { ScrollScreen } from '#/ui/Screen';
import { placeOrder, usePlacingOrder } from '../foodCart';
import { foodForm, PINK, SOFT_PINK } from '../FoodColors';
import { useChosenPlace } from '../place/chosenPlace';
import { FoodDeliveryAddress } from './FoodDeliveryAddress';
import { foodPayments } from './foodPayments';
import { UserAddressModal } from './UserAddressModal';

/**
 * Hands back what `toast` returns, so that a check can show its message and leave the handler in
 * one statement.
 */
const refuse = (title: string, detail?: string) => toast({ type: 'error', title, detail });

export default function PaymentScreenFood({ route }: ScreenProps<'PaymentScreenFood'>) {
  const { cartItems, total, promocode, deliveryfees } = route.params;
  const place = useChosenPlace();
  // An address picked in the modal. It goes before the chosen place, which counts again only if
  // nothing was picked.
  const [applied, setApplied] = useState<string>();
  // What the card shows: it falls back on the phone's last known place.
  const [address, setAddress] = useState('');
  // The modal is mounted only while this is true, so each opening starts without a selection.
  const [choosing, setChoosing] = useState(false);
  const [contact, setContact] = useState({ mobile: '', email: '' });
  const [leaveatdoor, setLeaveatdoor] = useState(false);
  const [chosen, setChosen] = useState<PaymentMethod>();
  const busy = usePlacingOrder();
  // Runs after the first rendering and again whenever the total changes.
  useEffect(() => keepTotals(0, total), [total]);

  // The checks stop at the first failure, so the user sees one message at a time: address first,
  // then method. The list can offer methods besides cash on delivery, but these are refused here
  // and no order is sent.
  function handlePayment() {
    if (!address) return refuse('Select Delivery Address', 'required');
    if (!chosen) return refuse('Select Payment Method', 'Please choose a payment method.');
    const { method } = chosen;
    if (method !== 'cash on delivery') return refuse('Only Cash on Delivery is available');
    // The subtotal is worked out from the items, whereas the total is taken from the route as it
    // is, so the amount ordered is the one shown. The door switch is merged into the contact only
    // here, which keeps it out of the contact form's state.
    void placeOrder({
      subtotal: subtotalOf(cartItems),
      promocode,
      payment: { method, message: `Proceed with ${method} payment of $${twoDecimals(total)}`, amount: total },
      address,
      contact: { ...contact, leaveatdoor },
      deliveryfee: deliveryfees.cost,
    });
  }

  const footer = (
    <BottomBar>
      <Text style={styles.total}>{`Total ${plainMoney(total)}`}</Text>
      <Button title="Place Order" colors={foodForm} loading={busy} style={styles.order} onPress={handlePayment} />
    </BottomBar>
  );
  return (
    <ScrollScreen title="Payment" footer={footer}>
      <ShippingAddress
        address={applied ?? place?.address}
        accent={PINK}
        onAddressLoaded={setAddress}
        onToggleModal={setChoosing}
      />
      <FoodDeliveryAddress contact={contact} onContactChange={setContact} />
      <SwitchRow title="Leave at the Door" accent={PINK} value={leaveatdoor} onChange={setLeaveatdoor} />
      <View style={styles.paying}>
        <AmountRow label="Total" amount={money(total)} kind="total" />
        <Text accessibilityRole="header" style={D.font.name}>
          Payment Method
        </Text>
        <PaymentMethods
          rows={foodPayments}
          chosen={chosen}
          tint={{ line: PINK, fill: SOFT_PINK }}
          onChoose={setChosen}
        />
      </View>
      {choosing ? <UserAddressModal onApply={setApplied} onClose={() => setChoosing(false)} /> : null}
    </ScrollScreen>
  );
}

/**
 * `total` takes the free width and so pushes the order button to the end of the bar.
 */
const styles = StyleSheet.create({
  paying: { gap: D.space.md, padding: D.space.lg, borderTopWidth: D.space.sm, borderColor: D.page },
  total: { ...D.font.title, flex: 1 },
  order: { paddingHorizontal: D.space.xxl },
});

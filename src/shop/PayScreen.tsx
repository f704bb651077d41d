import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { ScrollScreen } from '#/ui/Screen';
import { BottomBar } from './BottomBar';
import { PaymentMethods } from './Choices';
import { twoDecimals } from './money';
import type { PaymentMethod, PaymentParams } from './payments';
import { placeOrder, usePlacingOrder } from './shopCart';

/** Orders what is in the shop's cart, by one of `methods`. */
export function PayScreen({ methods, params }: { methods: PaymentMethod[]; params: PaymentParams }) {
  const { total, email, mobile, selectedAddress, voucherlist, deliveryfee, subtotal } = params;
  const [chosen, setChosen] = useState<PaymentMethod>();
  const busy = usePlacingOrder();
  const amount = Number(total) || 0;

  const pay = () => {
    if (!chosen) return alert('Select Payment Method', 'Please choose a payment method.');
    void placeOrder({
      subtotal,
      promocode: Array.isArray(voucherlist) ? undefined : voucherlist?._id,
      payment: { method: chosen.method, message: `${chosen.message} $${twoDecimals(amount)}`, amount },
      address: selectedAddress,
      contact: { mobile, email },
      deliveryfee,
    });
  };

  return (
    <ScrollScreen
      title="Payment"
      contentStyle={styles.content}
      footer={
        <BottomBar>
          <Button title="Pay Now" loading={busy} onPress={pay} style={styles.pay} />
        </BottomBar>
      }
    >
      <Text style={styles.total}>{`Total Amount: ${twoDecimals(amount)}`}</Text>
      <PaymentMethods rows={methods} chosen={chosen} onChoose={setChosen} />
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  content: { padding: D.space.lg, gap: D.space.lg },
  total: {
    ...D.font.title,
    fontSize: 20,
    textAlign: 'center',
    paddingVertical: D.space.xxl,
    borderRadius: D.radius.lg,
    backgroundColor: D.page,
  },
  pay: { flex: 1 },
});

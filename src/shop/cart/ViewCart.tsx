import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { ScrollScreen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { BottomBar } from '../BottomBar';
import { CartLines } from '../CartLines';
import { money } from '../money';
import { type CartLine, productPicture } from '../records';
import { ShippingAddress } from '../ShippingAddress';
import { shopCart, useCart } from '../shopCart';
import { subtotalOf } from '../totals';
import { useCheckOut } from '../useCheckOut';

const lookOf = ({ productId, size }: CartLine) => ({
  name: productId?.productname,
  picture: productPicture(productId?.images[0]),
  size,
});

export default function ViewCart({ navigation }: ScreenProps<'ViewCart'>) {
  const state = useCart();
  const { cartTotal, status, busy } = state;
  const [selectedaddress, setAddress] = useState('');

  const checkOut = useCheckOut(shopCart, (cartItems) => {
    const total = subtotalOf(cartItems);
    if (total > 0) navigation.navigate('PaymentScreen', { cartItems, total, selectedaddress, promocode: '' });
  });

  return (
    <ScrollScreen
      title="Cart"
      actions={busy && status === 'ready' ? <Spinner /> : null}
      footer={
        <BottomBar>
          <Text style={styles.total}>{`Total: ${money(cartTotal)}`}</Text>
          <Button
            title="Checkout"
            disabled={cartTotal <= 0}
            loading={checkOut.busy}
            onPress={() => void checkOut.run()}
            style={styles.button}
          />
        </BottomBar>
      }
    >
      <ShippingAddress onAddressLoaded={setAddress} />
      <CartLines cart={shopCart} state={state} lookOf={lookOf} />
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  total: { ...D.font.title, flex: 1 },
  button: { minWidth: 132 },
});

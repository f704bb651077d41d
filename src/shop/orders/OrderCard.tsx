import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { Button } from '#/ui/form/Button';
import type { FormColors } from '#/ui/form/colors';
import { UserText } from '#/ui/UserText';
import { plainMoney } from '../money';
import { Picture } from '../Picture';
import { productPicture } from '../records';
import type { OrderLine, OrderListEntry } from './ordersApi';
import { Stars } from './Stars';

/** A line whose product is still there, with its order. */
export interface Bought {
  order: OrderListEntry;
  line: OrderLine;
  product: NonNullable<OrderLine['product']>;
}

export interface OrderActions {
  /** Where one is missing, its button opens the review form. */
  onBuyAgain?: (bought: Bought) => Promise<unknown>;
  onReturn?: (bought: Omit<Bought, 'product'>) => void;
  colors?: FormColors;
}

export const OrderCard = ({ order, ...actions }: OrderActions & { order: OrderListEntry }) => (
  <View role="listitem" style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.number}>{`Order ID: ${order.orderid}`}</Text>
      <Text style={styles.amount}>{plainMoney(order.payment.amount)}</Text>
    </View>
    {order.products.map((line) => (
      <View key={line._id} style={styles.line}>
        <View style={styles.row}>
          {line.product?.images.length ? (
            <Picture uri={productPicture(line.product.images[0])} style={styles.picture} />
          ) : null}
          <View style={styles.texts}>
            {line.product ? (
              <UserText numberOfLines={2} style={D.font.body}>
                {line.product.productname}
              </UserText>
            ) : (
              <Text style={D.font.body}>No longer available</Text>
            )}
            <Text style={D.font.meta}>
              {`Qty: ${line.qty}`} | {plainMoney(line.price)}
            </Text>
            {order.orderstatus === 'Delivered' && line.review?.rating ? <Stars rating={line.review.rating} /> : null}
          </View>
        </View>
        {line.product ? (
          <LineButtons bought={{ order, line, product: line.product }} {...actions} />
        ) : actions.onReturn ? (
          <View style={styles.buttons}>
            <ReturnButton colors={actions.colors} onPress={() => actions.onReturn?.({ order, line })} />
          </View>
        ) : null}
      </View>
    ))}
  </View>
);

const ReturnButton = (props: { colors?: FormColors; onPress: () => void }) => (
  <Button title="Return / Refund" variant="plain" compact style={styles.button} {...props} />
);

function LineButtons({ bought, onBuyAgain, onReturn, colors }: OrderActions & { bought: Bought }) {
  const navigation = useNavigation();
  const { order, line, product } = bought;
  const review = () =>
    navigation.navigate('ProductReview', {
      productId: product._id,
      orderId: order._id,
      productname: product.productname,
    });
  const buyAgain = useAction(async () => (onBuyAgain ?? review)(bought));
  const look = { compact: true, colors, style: styles.button };
  return (
    <View style={styles.buttons}>
      {order.orderstatus === 'Delivered' && !line.review ? (
        <Button title="Leave a Review" {...look} onPress={review} />
      ) : null}
      <Button title="Buy Again" variant="plain" {...look} loading={buyAgain.busy} onPress={() => void buyAgain.run()} />
      <ReturnButton colors={colors} onPress={() => (onReturn ?? review)(bought)} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: D.space.md, marginTop: D.space.md, borderRadius: D.radius.lg, backgroundColor: D.surface },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: D.space.md, padding: D.space.md },
  number: { ...D.font.name, flexShrink: 1 },
  amount: { ...D.font.name, fontWeight: '700' },
  line: { gap: D.space.md, padding: D.space.md, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: D.hairline },
  row: { flexDirection: 'row', alignItems: 'center', gap: D.space.md },
  picture: { width: 64, height: 64, borderRadius: D.radius.md },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  button: { flexGrow: 1, paddingHorizontal: D.space.sm },
});

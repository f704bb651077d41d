import { sendEmail } from '#/core/config';
import { mailTo } from '#/core/links';
import type { ScreenProps } from '#/core/navigation/route';
import { t } from '#/i18n/t';
import { goTab } from '#/shell/goTab';
import { type Bought, OrdersScreen } from '../OrdersScreen';
import { addToCart } from '../shopCart';

const ShopOrderStatus = ['Order Placed', 'Processing', 'Packed', 'Shipped', 'Out for Delivery', 'Delivered'];

/** The server takes no returns: they are asked for by e-mail. */
const askForReturn = ({ order, line }: Omit<Bought, 'product'>) =>
  void mailTo(
    sendEmail,
    `${t('Return / Refund')}: ${[order.orderid, line.product?.productname].filter(Boolean).join(', ')}`,
  );

export default function MyOrder({ navigation }: ScreenProps<'MyOrder'>) {
  const buyAgain = async ({ product, line: { size, price } }: Bought) => {
    const added = await addToCart({ ...product, price, sizes: size ? [{ size, price }] : [] });
    if (added && navigation.isFocused()) goTab(navigation, 'ViewCart');
  };
  return (
    <OrdersScreen
      path="/api/order/list"
      states={ShopOrderStatus}
      completedTitle="Completed order"
      onBuyAgain={buyAgain}
      onReturn={askForReturn}
    />
  );
}

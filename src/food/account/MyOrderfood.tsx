import { OrdersScreen } from '#/shop/OrdersScreen';
import { foodForm } from '../FoodColors';

// "Shiped" is the server's spelling.
const FoodOrderStatus = ['Order Placed', 'Processing', 'Packed', 'Shiped', 'Out for Delivery', 'Reject', 'Delivered'];

export default function MyOrderfood() {
  return (
    <OrdersScreen
      path="/api/order/order-food-list"
      states={FoodOrderStatus}
      completedTitle="Completed order"
      colors={foodForm}
    />
  );
}

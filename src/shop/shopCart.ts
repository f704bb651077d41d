import { alert, toast, toastFailure } from '#/core/tell';
import { createCart } from './createCart';
import { createOrdering } from './createOrdering';
import { CartLine, type ShopProduct } from './records';

export const shopCart = createCart({ path: '/api/cart/', line: CartLine });
export const { useCart, fetchCart } = shopCart;

export const { placeOrder, usePlacingOrder } = createOrdering({
  cart: shopCart,
  isGone: ({ productId }) => !productId,
  path: '/api/order/add',
  payRoutes: ['GetPaymentScreen', 'GetPaymentFoodScreen'],
  cartRoute: 'ViewCart',
  ordersRoute: 'MyOrder',
  tellEmpty: () => alert('Error', 'Cart is empty!'),
});

type Added = Pick<ShopProduct, '_id' | 'productname' | 'price' | 'sizes' | 'vendorId'>;

/** Adds one unit in the first of its `sizes`, tells the user how that went, and gives back whether the server took it. */
export async function addToCart({ _id, productname, price, sizes, vendorId }: Added) {
  try {
    // Undiscounted: the server prices the line from its own catalogue.
    await shopCart.add({ productId: _id, productname, price: sizes[0]?.price ?? price ?? 0, vendorId, sizes });
    toast({ type: 'success', title: 'Item is added in cart', position: 'bottom', time: 2000 });
    return true;
  } catch (error) {
    toastFailure(error, 'Please try again.', { title: "Couldn't add this to your cart" });
    return false;
  }
}

/*
 * Sets up the cart and the ordering for food from the shop's common parts, giving them the food
 * paths, routes and line format. Ordering works on the same cart object that dishes are added to,
 * so both see the same lines.
 */
import { toast, toastFailure } from '#/core/tell';
import { createCart } from '#/shop/createCart';
import { createOrdering } from '#/shop/createOrdering';
import { roundToFils } from '#/shop/money';
import { FoodCartLine, type MenuItem } from './records';

export const foodCart = createCart({ path: '/api/cart/food-', line: FoodCartLine });
export const { useCart, fetchCart } = foodCart;

export const { placeOrder, usePlacingOrder } = createOrdering({
  cart: foodCart,
  // A line whose product name is missing or empty counts as gone.
  isGone: ({ productname }) => !productname,
  path: '/api/order/food-add',
  payRoutes: ['PaymentScreenFood'],
  cartRoute: 'FoodViewcart',
  ordersRoute: 'MyOrderfood',
  modulename: 'food',
  tellEmpty: () => toast({ type: 'error', title: 'Cart is empty!' }),
});

/** Adds one, and tells the user how that went. */
export async function addToCart(dish: MenuItem) {
  // Rounded once and used twice: as the price, and as the final amount where the dish has none of
  // its own.
  const price = roundToFils(dish.final_price);
  try {
    await foodCart.add({
      productId: dish._id,
      productname: dish.item_name,
      images: dish.item_image,
      price,
      vendorId: dish.restaurant_id._id,
      currency: 'AED',
      date_and_time: new Date().toISOString(),
      discount: dish.discount,
      finalamount: dish.final ?? price,
      status: 'not yet submit',
    });
    // Reached only after the add has succeeded.
    toast({ type: 'success', title: 'item added to cart', position: 'top', time: 1500 });
  } catch (error) {
    // The error ends here as a message, so callers needn't catch a failed add.
    toastFailure(error, 'Please try again.', { title: "Couldn't add this to your cart", position: 'top' });
  }
}

/*
 * Answers the shop's order addresses: the buying routes made for the `shop` seller, the list of
 * vouchers running now, and reviews of delivered goods. It also seeds a few past orders for the
 * first person of a world, sending them through the same cart and order functions that it imports
 * from the buying code.
 */
import { id, integer, LONG_TEXT, text, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import type { World } from '../core/world';
import { addLine, addOrder, buyingRoutes, cartOf, orders, subtotalOf } from './buying';
import { productNamed } from './catalogue';
import { shop } from './seller';
import { runningVouchers } from './vouchers';

export const routes: Routes = {
  ...buyingRoutes(shop),

  'GET /apis/promo/list': ({ world, query }) => {
    const { rows, page, totalPages } = pageOf(runningVouchers(world), query, 10);
    return { success: true, data: rows, page, totalPages };
  },

  ...asMyself({
    /** For goods and dishes alike. */
    'POST /api/order/review': withInput(
      { orderId: id, productId: id, rating: integer(1, 5), comment: text(LONG_TEXT) },
      ({ world, me, input: { orderId, productId, ...review } }) => {
        // Matching the user along with the id makes somebody else's order look like one that
        // doesn't exist: both end in the 404 below.
        const order = orders(world).find((one) => one._id === orderId && one.userid === me._id);
        // The same product in two sizes is reviewed once.
        const lines = order?.products.filter((line) => line.productId === productId) ?? [];
        if (!order || !lines.length) refuse(404, 'This is in none of your orders');
        if (order.orderstatus !== 'Delivered') refuse(409, 'You can review this once it has been delivered');
        // Looking at the first line is enough, because the loop below marks all lines of the
        // product together.
        if (lines[0].review) refuse(409, 'You have already reviewed this');
        for (const line of lines) line.review = review;
        return { message: 'Thank you for your review!' };
      },
    ),
  }),
};

/**
 * Each row is one order. The rating comes third, so a line can only be rated if its size is given,
 * or held open with undefined.
 */
const bought: [status: string, ...lines: [name: string, size?: string, rating?: number][]][] = [
  ['Delivered', ['Amber Oud Eau de Parfum', '50 ml', 4], ['Velvet Matte Lipstick']],
  ['Delivered', ['Court Classic Sneakers', '39']],
  ['Shipped', ['Studio Wireless Headphones']],
  ['Order Placed', ['Everyday Cotton T-Shirt', 'M'], ['Insulated Steel Bottle', '750 ml']],
];

/** The demo user has ordered before. */
export function seed(world: World) {
  const userid = world.people[0]._id;
  for (const [orderstatus, ...lines] of bought) {
    for (const [name, size] of lines) addLine(world, shop, userid, productNamed(world, name)._id, size);
    // Takes the lines out instead of copying them, so that the next order doesn't begin with this
    // one's goods.
    const products = cartOf(world, shop, userid).splice(0);
    // Ratings find their line by position, which relies on the cart keeping the order in which the
    // lines were added.
    for (const [index, [, , rating]] of lines.entries()) if (rating) products[index].review = { rating, comment: '' };
    // The 500 are the delivery fee of 5 dirhams in fils, and have to change together with
    // `deliveryfee` below. A subtotal of 24900 fils gives an amount of 254.
    const payment = { method: 'cash on delivery', message: '', amount: (subtotalOf(products) + 500) / 100 };
    addOrder(world, { seller: shop, userid, orderstatus, products, payment, deliveryfee: 5 });
  }
}

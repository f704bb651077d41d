/*
 * Gives any seller a cart and orders, with the differences supplied by a Seller object. Lines are
 * priced by the seller when they are added and wait in a cart per seller and user; ordering checks
 * the cart against what the app sent, works out the amount and moves the lines into an order.
 * Carts and orders of all sellers share one room state. Sums are made in fils, hundredths of the
 * price unit, to avoid rounding errors.
 */
import * as v from 'valibot';
import { id, integer, list, number, optional, requiredText, text, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes, type SignedCall } from '../core/request';
import { newId, roomState, type World } from '../core/world';
import { discountOf, fils } from './vouchers';

export interface Line {
  _id: string;
  productId: string;
  /** Empty where there are no sizes. */
  size: string;
  /** Of one unit, from the catalogue and with its discount taken off. */
  price: number;
  qty: number;
  review?: { rating: number; comment: string };
}

/** What the shop and the restaurants do differently. Each has a cart of its own for every user. */
export interface Seller {
  /** `cart` stands before "list", "add", "increase", "decrease" and "delete". */
  paths: { cart: string; order: string; orders: string };
  /** A new order has the first. */
  states: string[];
  /**
   * The exact delivery fees that an order may name, in the same unit as prices.
   */
  fees: number[];
  /** Whether the catalogue still has it. */
  sells: (world: World, productId: string) => boolean;
  /** Prices what is added; refuses what can't be had. */
  offer: (world: World, productId: string, size: string) => Pick<Line, 'size' | 'price'>;
  /** A line as the cart's list sends it, and as an order's does. */
  inCart: (world: World, line: Line) => object;
  inOrder: (world: World, line: Line) => object;
}

export interface Order {
  _id: string;
  orderid: string;
  /**
   * Kept as a reference and compared by identity when orders are listed, so a seller must stay the
   * same object.
   */
  seller: Seller;
  userid: string;
  orderstatus: string;
  products: Line[];
  payment: { method: string; message: string; amount: number };
  [field: string]: unknown;
}

const buying = roomState(() => ({ carts: new Map<string, Line[]>(), orders: [] as Order[] }));

/** Of all sellers, the oldest first. */
export const orders = (world: World) => buying(world).orders;

/**
 * The key joins the seller's cart path and the user's id, so two sellers need different paths.
 * What comes back is the stored array itself, which callers change in place.
 */
export function cartOf(world: World, seller: Seller, userId: string) {
  const { carts } = buying(world);
  const key = seller.paths.cart + userId;
  if (!carts.has(key)) carts.set(key, []);
  return carts.get(key)!;
}

const MOST_UNITS = 99;

/**
 * The limit is checked before anything changes: 98 units plus 2 are refused and stay 98. Falling
 * below one unit removes the line.
 */
function changeQty(cart: Line[], line: Line, by: number) {
  if (line.qty + by > MOST_UNITS) refuse(409, `You can order at most ${MOST_UNITS} of these`);
  line.qty += by;
  if (line.qty < 1) cart.splice(cart.indexOf(line), 1);
}

export function addLine(world: World, seller: Seller, userId: string, productId: string, size = '', qty = 1) {
  const cart = cartOf(world, seller, userId);
  // The offer comes first, so a refusal leaves the cart as it was.
  const offer = seller.offer(world, productId, size);
  // Compares with the size that the offer returned, not the one asked for, since that is what
  // lines store. A merged line keeps the price it had.
  const equal = cart.find((line) => line.productId === productId && line.size === offer.size);
  if (equal) changeQty(cart, equal, qty);
  else cart.push({ _id: newId(), productId, ...offer, qty });
}

/**
 * Each unit price becomes fils before it is multiplied: two at 26.91 are 2 × 2691 = 5382.
 */
export const subtotalOf = (lines: Line[]) => lines.reduce((sum, { price, qty }) => sum + fils(price) * qty, 0);

/**
 * The order number follows from how many orders there are, starting with PL-104201, so removing
 * orders from the list would give out numbers twice. The spread comes last, which lets a caller
 * set a status or id of its own.
 */
export function addOrder(
  world: World,
  order: Pick<Order, 'seller' | 'userid' | 'products' | 'payment'> & Partial<Order>,
) {
  const all = orders(world);
  all.push({ _id: newId(), orderid: `PL-${104_201 + all.length}`, orderstatus: order.seller.states[0], ...order });
  return all[all.length - 1];
}

const orderFields = {
  orderdate: v.pipe(requiredText(), v.isoDate()),
  ordertime: requiredText(),
  products: list(v.object({ _id: id, qty: number(1, MOST_UNITS) }), 500),
  promocode: optional(v.union([id, v.object({ _id: id })])),
  payment: v.object({
    method: v.picklist(['card', 'gpay', 'paypal', 'cash on delivery']),
    message: text(),
    amount: number(0, 1e9),
  }),
  address: v.object({
    currentAddress: text(1000),
    shippingAddress: text(1000),
    mobile: text(),
    email: text(1000),
    leaveatdoor: optional(v.boolean()),
  }),
  deliveryfee: number(0, 1000),
};

/**
 * Sorting makes the order of the lines irrelevant: lines b with 1 and a with 2 give "a 2,b 1"
 * either way round.
 */
const contentsOf = (lines: Pick<Line, '_id' | 'qty'>[]) => String(lines.map(({ _id, qty }) => `${_id} ${qty}`).sort());

/** A seller's cart and orders. The price that the app sends along is never read. */
export function buyingRoutes(seller: Seller): Routes {
  const { paths } = seller;
  // The seller is taken out because it is the server's own object and no part of the answer.
  const listed = (world: World, { seller: _, products, ...order }: Order) => ({
    ...order,
    products: products.map((line) => seller.inOrder(world, line)),
  });
  // Increase, decrease and delete are one handler with different steps.
  const changing =
    (by: number) =>
    ({ world, me, params }: SignedCall) => {
      const cart = cartOf(world, seller, me._id);
      // The search stays within the caller's own cart, so somebody else's line is answered like a
      // missing one.
      changeQty(cart, cart.find(({ _id }) => _id === params.line) ?? refuse(404, 'This is no longer in your cart'), by);
      return { success: true };
    };

  const routes: Routes = {
    [`GET ${paths.cart}list`]: ({ world, me }) => ({
      data: cartOf(world, seller, me._id).map((line) => seller.inCart(world, line)),
    }),

    [`POST ${paths.cart}add`]: withInput(
      {
        productId: id,
        qty: v.optional(integer(1, MOST_UNITS), 1),
        sizes: optional(list(v.object({ size: text() }), 50)),
      },
      ({ world, me, input }) => {
        // Just the first size counts; without one, addLine takes the empty size.
        addLine(world, seller, me._id, input.productId, input.sizes?.[0]?.size, input.qty);
        return { success: true };
      },
    ),
    [`POST ${paths.cart}increase/:line`]: changing(1),
    [`POST ${paths.cart}decrease/:line`]: changing(-1),
    [`DELETE ${paths.cart}delete/:line`]: changing(-Infinity),

    [`POST ${paths.order}`]: withInput(orderFields, ({ world, me, input }) => {
      // All checks run before the cart is emptied, so a refused order can be corrected and sent
      // again.
      const cart = cartOf(world, seller, me._id);
      if (!cart.length) refuse(409, 'Your cart is empty');
      // Catches a cart that was changed on another device after the app last loaded it.
      if (contentsOf(cart) !== contentsOf(input.products)) refuse(409, 'Your cart has changed');
      if (cart.some(({ productId }) => !seller.sells(world, productId)))
        refuse(409, 'Something in your cart is no longer available');
      if (!seller.fees.includes(input.deliveryfee)) refuse(400, 'There is no such delivery fee');
      // The app may send the voucher's id or an object holding it.
      const promocode = typeof input.promocode === 'object' ? input.promocode._id : input.promocode;
      const subtotal = subtotalOf(cart);
      // One shirt at 26.91 with a fee of 5 gives 2691 + 500 = 3191, so the amount must be 31.91.
      // The voucher reduces the goods and not the fee.
      const due = subtotal - (promocode ? discountOf(world, promocode, subtotal) : 0) + fils(input.deliveryfee);
      // Exact comparison works here because dividing whole fils by 100 gives the same number as
      // reading the decimal text.
      if (input.payment.amount !== due / 100) refuse(409, 'The amount doesn’t match your cart');
      // The fields after the spread replace what was sent, so the order holds the cart's full
      // lines instead of ids and quantities. Taking them out with splice empties the cart in the
      // same step, and a repeated request finds nothing to order.
      const order = addOrder(world, { ...input, promocode, seller, userid: me._id, products: cart.splice(0) });
      return { success: true, data: listed(world, order) };
    }),

    [`GET ${paths.orders}`]: ({ world, me, query }) => {
      // Without a status in the query each order is compared with its own, so all pass.
      const mine = orders(world).filter(
        (order) =>
          order.seller === seller &&
          order.userid === me._id &&
          order.orderstatus === (query.orderstatus ?? order.orderstatus),
      );
      // The filter made a new array, so reversing it to show the newest first leaves the stored
      // orders alone.
      const { rows, ...page } = pageOf(mine.reverse(), query);
      return { data: rows.map((order) => listed(world, order)), ...page };
    },
  };
  return asMyself(routes, 'userid');
}

import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { messageOf } from '#/core/net/errors';
import { accepted } from '#/core/net/http';
import { group, id, maybe, maybeNumber, maybeText, number, rowsOf, text, typed } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import { fileNames } from '../records';

/** Goods have a `productname` and a `price`, dishes an `item_name` and a `final_price`. */
const OrderLine = v.pipe(
  v.object({
    _id: id,
    productId: maybe(v.object({ _id: id, productname: text, item_name: text, images: fileNames, vendorId: maybeText })),
    size: text,
    qty: number,
    price: number,
    final_price: maybeNumber,
    review: maybe(v.object({ rating: number })),
  }),
  v.transform(({ productId: sent, price, final_price, ...line }) => ({
    ...line,
    price: final_price ?? price,
    /** Missing once it is gone from the catalogue. */
    product: sent && {
      _id: sent._id,
      productname: sent.item_name || sent.productname,
      images: sent.images,
      vendorId: sent.vendorId,
    },
  })),
);
export type OrderLine = v.InferOutput<typeof OrderLine>;

const OrderListEntry = v.object({
  _id: id,
  orderid: typed,
  orderstatus: text,
  payment: group({ amount: number }),
  products: rowsOf(OrderLine),
});
export type OrderListEntry = v.InferOutput<typeof OrderListEntry>;

const Orders = group({ data: rowsOf(OrderListEntry) });

export async function getOrders(path: string, orderstatus: string, signal: AbortSignal) {
  const params = { page: 1, limit: 100, userid: await currentUserId(), orderstatus };
  return v.parse(Orders, (await apiClient.get(path, { params, signal })).data).data;
}

interface OrderReview {
  orderId: string;
  productId: string;
  rating: number;
  comment: string;
}

/** Gives back the server's thanks. */
export const sendReview = async (review: OrderReview) =>
  messageOf((await accepted(apiClient.post('/api/order/review', { userId: await currentUserId(), ...review }))).data);

import { id, optional, withInput } from '../core/input';
import { type OpenRoutes, refuse } from '../core/request';
import { orders } from './buying';

export const openRoutes: OpenRoutes = {
  /** Moves an order of the shop or of a restaurant, named by its number, to `status`; without one, a step towards "Delivered". */
  'POST /test/order-status': withInput({ orderid: id, status: optional(id) }, ({ world, input }) => {
    const order =
      orders(world).find(({ orderid }) => orderid === input.orderid) ?? refuse(404, 'There is no such order');
    const { states } = order.seller;
    const status = input.status ?? states.slice(states.indexOf(order.orderstatus) + 1).find((one) => one !== 'Reject');
    if (!status || !states.includes(status)) refuse(409, 'The order can’t move there');
    order.orderstatus = status;
    return { status };
  }),
};

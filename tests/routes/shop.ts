import type { World } from '../../localserver/core/world';
import { addLine, cartOf, orders } from '../../localserver/shop/buying';
import { catalogue, productNamed } from '../../localserver/shop/catalogue';
import { shop } from '../../localserver/shop/seller';
import type { Visits } from './visit';

/** Fills the demo user's cart, and gives back its lines as the server lists them. */
function filledCart(world: World) {
  const me = world.people[0]._id;
  const cart = cartOf(world, shop, me);
  if (!cart.length) {
    addLine(world, shop, me, productNamed(world, 'Pocket Bluetooth Speaker')._id, '', 3);
    addLine(world, shop, me, productNamed(world, 'Amber Oud Eau de Parfum')._id, '100 ml');
    addLine(
      world,
      shop,
      me,
      productNamed(world, 'Office Satchel with Padded Laptop Sleeve and Detachable Shoulder Strap')._id,
    );
  }
  return cart.map((line) => shop.inCart(world, line));
}

export const visits: Visits = {
  CategoryShowmore: { params: (world) => ({ data: catalogue(world).categories }) },
  GroupShopmore: { params: () => ({ title: { showcasecategory: 'Best Deals' } }) },
  SingleCategoryProduct: {
    params: (world) => ({ categoryid: catalogue(world).categories[0]._id, categoryname: 'Fashion' }),
  },
  SingleProduct: { params: (world) => ({ productData: productNamed(world, 'Amber Oud Eau de Parfum') }) },
  DeliveryAddress: { presses: [['Add New Address', 'Confirm Location']] },
  ViewCart: { params: (world) => ({ lines: filledCart(world).length }) },
  PaymentScreen: {
    params: (world) => ({ cartItems: filledCart(world), total: 0, selectedaddress: 'Dubai Marina', promocode: '' }),
    presses: [['Edit', 'Discount Voucher']],
  },
  GetPaymentScreen: {
    params: () => ({ total: '224.47', email: '', mobile: '', selectedAddress: '', voucherlist: [], deliveryfee: 15 }),
  },
  ViewOrder: { params: (world) => ({ orderid: orders(world)[0].orderid }) },
  ProductReview: {
    params(world) {
      const { _id, productname } = productNamed(world, 'Velvet Matte Lipstick');
      return { orderId: orders(world)[0]._id, productId: _id, productname };
    },
  },
};

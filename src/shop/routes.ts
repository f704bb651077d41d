import type { RouteRow } from '#/core/navigation/route';
import type { PaymentParams } from './payments';
import type { CartLine, ShopCategory, ShopProduct } from './records';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ShoppingDashboard: undefined;
      ViewCategories: undefined;
      CategoryShowmore: { data: ShopCategory[] };
      GroupShopmore: { title: { showcasecategory?: string } };
      SingleCategoryProduct: { categoryid: string; categoryname: string };
      SingleProduct: { productData: ShopProduct };
      ShoppingSearchscreen: undefined;
      ViewCart: undefined;
      PaymentScreen: { cartItems: CartLine[]; total: number; selectedaddress: string; promocode: string };
      GetPaymentScreen: PaymentParams;
      ViewOrder: { orderid: string; orderdata?: unknown; modulename?: 'food' };
      MyOrder: undefined;
      ProductReview: { productId: string; orderId: string; productname: string };
      DeliveryAddress: undefined;
      PaymentDetails: undefined;
      ShoppingProfile: undefined;
    }
  }
}

export const routes: RouteRow[] = [
  { name: 'ShoppingDashboard', screen: () => import('./home/ShoppingDashboard') },
  { name: 'ViewCategories', screen: () => import('./browse/ViewCategories') },
  { name: 'CategoryShowmore', screen: () => import('./browse/CategoryShowmore') },
  { name: 'GroupShopmore', screen: () => import('./browse/GroupShopmore') },
  { name: 'SingleCategoryProduct', screen: () => import('./browse/SingleCategoryProduct') },
  { name: 'SingleProduct', screen: () => import('./product/SingleProduct') },
  { name: 'ShoppingSearchscreen', screen: () => import('./search/ShoppingSearchscreen'), keep: true },
  { name: 'ViewCart', screen: () => import('./cart/ViewCart') },
  { name: 'PaymentScreen', screen: () => import('./checkout/PaymentScreen'), keep: true },
  { name: 'GetPaymentScreen', screen: () => import('./checkout/GetPaymentScreen'), keep: true },
  { name: 'ViewOrder', screen: () => import('./orders/ViewOrder') },
  { name: 'MyOrder', screen: () => import('./orders/MyOrder') },
  {
    name: 'ProductReview',
    screen: () => import('./orders/ProductReview'),
    keep: true,
    options: { headerShown: true, title: 'Product Review' },
  },
  { name: 'DeliveryAddress', screen: () => import('./addresses/DeliveryAddress'), keep: true },
  { name: 'PaymentDetails', screen: () => import('./account/PaymentDetails') },
  { name: 'ShoppingProfile', screen: () => import('./account/ShoppingProfile') },
];

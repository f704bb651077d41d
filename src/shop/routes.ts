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

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'ShoppingDashboard', screen: placeholder },
  { name: 'ViewCategories', screen: placeholder },
  { name: 'CategoryShowmore', screen: placeholder },
  { name: 'GroupShopmore', screen: placeholder },
  { name: 'SingleCategoryProduct', screen: placeholder },
  { name: 'SingleProduct', screen: placeholder },
  { name: 'ShoppingSearchscreen', screen: placeholder },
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
  { name: 'DeliveryAddress', screen: placeholder },
  { name: 'PaymentDetails', screen: () => import('./account/PaymentDetails') },
  { name: 'ShoppingProfile', screen: () => import('./account/ShoppingProfile') },
];

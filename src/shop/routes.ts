import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ShoppingDashboard: object | undefined;
      ViewCategories: object | undefined;
      CategoryShowmore: object | undefined;
      GroupShopmore: object | undefined;
      SingleCategoryProduct: object | undefined;
      SingleProduct: object | undefined;
      ShoppingSearchscreen: object | undefined;
      ViewCart: object | undefined;
      PaymentScreen: object | undefined;
      GetPaymentScreen: object | undefined;
      ViewOrder: object | undefined;
      MyOrder: object | undefined;
      ProductReview: object | undefined;
      DeliveryAddress: object | undefined;
      PaymentDetails: object | undefined;
      ShoppingProfile: object | undefined;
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
  { name: 'ViewCart', screen: placeholder },
  { name: 'PaymentScreen', screen: placeholder },
  { name: 'GetPaymentScreen', screen: placeholder },
  { name: 'ViewOrder', screen: placeholder },
  { name: 'MyOrder', screen: placeholder },
  { name: 'ProductReview', screen: placeholder, options: { headerShown: true, title: 'Product Review' } },
  { name: 'DeliveryAddress', screen: placeholder },
  { name: 'PaymentDetails', screen: placeholder },
  { name: 'ShoppingProfile', screen: placeholder },
];

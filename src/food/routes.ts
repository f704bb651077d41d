import type { RouteRow } from '#/core/navigation/route';
import type { Point } from '#/platform/MapView';
import type { PaymentParams } from '#/shop/payments';
import type { DeliveryOption } from '#/shop/totals';
import type { PromoCode } from '#/shop/vouchers';
import type { FoodCartLine } from './records';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      FoodDashboard: undefined;
      CategoryWiseRestaurant: Point & { category_id: string; address?: string };
      ShowAAllresturant: { lat: number; long: number; type: 'popular' | 'discount' };
      Popularbrandsall: { lat: number; long: number; type?: 'all' };
      CuisineProductView: Partial<Point> & { cuisine_id: string };
      RestaurantScreen: { restaurant_id: string; prepTime?: number; deliveryTime?: number; totalTime?: number };
      DiscountOfferModal: Point;
      FoodViewcart: undefined;
      PaymentScreenFood: {
        cartItems: FoodCartLine[];
        total: number;
        promocode: PromoCode | null;
        deliveryfees: DeliveryOption;
      };
      GetPaymentFoodScreen: Omit<PaymentParams, 'deliveryfee' | 'subtotal'>;
      MyOrderfood: undefined;
      FoodProfile: undefined;
      HelpCenter: undefined;
      OpenBussiness: undefined;
      MyReviews: undefined;
    }
  }
}

const titleOnly = () => import('./account/TitleOnly');

export const routes: RouteRow[] = [
  { name: 'FoodDashboard', screen: () => import('./dashboard/FoodDashboard'), keep: true },
  { name: 'CategoryWiseRestaurant', screen: () => import('./lists/CategoryWiseRestaurant') },
  { name: 'ShowAAllresturant', screen: () => import('./lists/ShowAAllresturant') },
  { name: 'Popularbrandsall', screen: () => import('./lists/Popularbrandsall') },
  { name: 'CuisineProductView', screen: () => import('./lists/CuisineProductView') },
  { name: 'RestaurantScreen', screen: () => import('./menu/RestaurantScreen'), id: 'restaurant_id' },
  { name: 'DiscountOfferModal', screen: () => import('./lists/DiscountOfferModal') },
  { name: 'FoodViewcart', screen: () => import('./order/FoodViewcart'), keep: true },
  { name: 'PaymentScreenFood', screen: () => import('./order/PaymentScreenFood'), keep: true },
  { name: 'GetPaymentFoodScreen', screen: () => import('./order/GetPaymentFoodScreen'), keep: true },
  { name: 'MyOrderfood', screen: () => import('./account/MyOrderfood') },
  { name: 'FoodProfile', screen: () => import('./account/FoodProfile') },
  { name: 'HelpCenter', screen: titleOnly },
  { name: 'OpenBussiness', screen: titleOnly },
  { name: 'MyReviews', screen: titleOnly },
];

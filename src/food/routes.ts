import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      FoodDashboard: object | undefined;
      CategoryWiseRestaurant: object | undefined;
      ShowAAllresturant: object | undefined;
      Popularbrandsall: object | undefined;
      CuisineProductView: object | undefined;
      RestaurantScreen: object | undefined;
      DiscountOfferModal: object | undefined;
      FoodViewcart: object | undefined;
      PaymentScreenFood: object | undefined;
      GetPaymentFoodScreen: object | undefined;
      MyOrderfood: object | undefined;
      FoodProfile: object | undefined;
      HelpCenter: object | undefined;
      OpenBussiness: object | undefined;
      MyReviews: object | undefined;
    }
  }
}

const placeholder = () => import('#/ui/Placeholder');

export const routes: RouteRow[] = [
  { name: 'FoodDashboard', screen: placeholder },
  { name: 'CategoryWiseRestaurant', screen: placeholder },
  { name: 'ShowAAllresturant', screen: placeholder },
  { name: 'Popularbrandsall', screen: placeholder },
  { name: 'CuisineProductView', screen: placeholder },
  { name: 'RestaurantScreen', screen: placeholder },
  { name: 'DiscountOfferModal', screen: placeholder },
  { name: 'FoodViewcart', screen: placeholder },
  { name: 'PaymentScreenFood', screen: placeholder },
  { name: 'GetPaymentFoodScreen', screen: placeholder },
  { name: 'MyOrderfood', screen: placeholder },
  { name: 'FoodProfile', screen: placeholder },
  { name: 'HelpCenter', screen: placeholder },
  { name: 'OpenBussiness', screen: placeholder },
  { name: 'MyReviews', screen: placeholder },
];

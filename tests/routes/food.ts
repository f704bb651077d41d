import { categories, cuisines, dishes, restaurants } from '../../localserver/food/restaurants';
import { food } from '../../localserver/food/routes';
import { addLine } from '../../localserver/shop/buying';
import type { Visits } from './visit';

const place = { latitude: 25.1972, longitude: 55.2744 };
const near = { lat: place.latitude, long: place.longitude };

export const visits: Visits = {
  FoodDashboard: { presses: [['Delivery Location', 'Confirm', 'Save and continue']] },
  CategoryWiseRestaurant: { params: () => ({ ...place, category_id: categories[7]._id }) },
  ShowAAllresturant: { params: () => ({ ...near, type: 'popular' }) },
  Popularbrandsall: { params: () => near },
  CuisineProductView: { params: () => ({ cuisine_id: cuisines[0]._id }) },
  RestaurantScreen: { params: () => ({ restaurant_id: restaurants[4]._id, totalTime: 25 }) },
  DiscountOfferModal: { params: () => place },
  FoodViewcart: {
    params(world) {
      for (const dish of dishes(world).slice(0, 2)) addLine(world, food, world.people[0]._id, dish._id);
      return {};
    },
  },
  PaymentScreenFood: {
    params: () => ({ cartItems: [], total: 66.7, promocode: null, deliveryfees: { cost: 7 } }),
    presses: [['Edit', 'Select your address']],
  },
  GetPaymentFoodScreen: { params: () => ({ total: 109.7, email: '', mobile: '', selectedAddress: 'Downtown, Dubai' }) },
};

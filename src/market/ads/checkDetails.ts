import type { NavigationProp } from '@react-navigation/native';
import type { ListingAd } from './records';

type Navigation = Pick<NavigationProp<ReactNavigation.RootParamList>, 'navigate'>;

/** Opens an ad on the page of its vertical. False, and nothing happens, for a vertical that the app doesn't know. */
export function checkDetails(navigation: Navigation, ad: ListingAd) {
  if (ad.add_post === 'Property') navigation.navigate('PropertyDetails', { itemdetails: ad });
  else if (ad.add_post === 'Motors') navigation.navigate('MotorsDetails', { item: ad });
  else if (ad.add_post === 'classified' || ad.add_post === 'Furniture and Garden')
    navigation.navigate('ClassifiedDetails', { itemdetails: ad });
  else return false;
  return true;
}

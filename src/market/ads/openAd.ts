import { checkDetails } from './checkDetails';
import type { ListingAd, Vertical } from './records';

/** Opens an ad on the page of its vertical; one that names none on that of the list it stands in. */
export const openAd = (navigation: Parameters<typeof checkDetails>[0], ad: ListingAd, vertical: Vertical) =>
  void (checkDetails(navigation, ad) || checkDetails(navigation, { ...ad, add_post: vertical }));

import { mediaUrl } from '#/core/media/mediaUrl';
import { inCurrency } from '#/i18n/inCurrency';
import type { ListingAd } from './records';

/** The address of the first picture; none when the ad has none. */
export const adPicture = (ad: Pick<ListingAd, 'images'>) => mediaUrl(ad.images[0]?.image);

const isAmount = (price: string) => price.trim() !== '' && Number.isFinite(Number(price));

/** "AED 12,50,000", in the digit groups of the Indian subcontinent; empty when the price is missing or no number. */
export function adPrice(price: string, currency = '') {
  if (!isAmount(price)) return '';
  // A phone takes milliseconds for each `toLocaleString`, and a home shows dozens of prices.
  const amount = String(Math.round(Number(price))).replace(/\d(?=(\d\d)+\d$)/g, '$&,');
  return inCurrency(amount, currency).replace(' ', '\u00a0');
}

/** On a home's card a price of 0 is none. */
export const cardPrice = ({ price, currency }: ListingAd) => (Number(price) ? adPrice(price, currency) : '');

/** "AED 1250000", as it is stored; empty when there is no price. */
export const storedPrice = ({ price, currency }: Pick<ListingAd, 'price' | 'currency'>) =>
  price && inCurrency(price, currency);

/** "AED 1,250,000", in the device's own digit groups. What is no number stays as it is. */
export const groupedPrice = ({ price, currency }: Pick<ListingAd, 'price' | 'currency'>) =>
  storedPrice({ currency, price: isAmount(price) ? Number(price).toLocaleString() : price });

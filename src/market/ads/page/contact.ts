import { BASE_URL, SHARE_URL } from '#/core/config';
import { plainDigits } from '#/core/digits';
import { share } from '#/core/links';
import { dialled } from '#/core/mobileNumber';
import { t } from '#/i18n/t';
import type { ListingAd, SellerInfo } from '../records';

/** A title as the end of a link. Letters outside ASCII count as gaps. */
export const slugify = (text: string) => text.toLowerCase().replace(/\W+/g, '-').replace(/^-|-$/g, '');

/** What is dialled: the digits, behind a "+" when they begin with a calling code. Empty when there are none. */
export function callNumber(written: string) {
  const number = dialled(written);
  const digits = plainDigits(number);
  const international = number.startsWith('+') || (digits.length >= 10 && !digits.startsWith('0'));
  return digits && (international ? `+${digits}` : digits);
}

const link = (base: string, id: string, name: string) => `${base}/${encodeURIComponent(id)}/${slugify(name)}`;

export const profileLink = (seller: SellerInfo) => link(`${SHARE_URL}/profile`, seller._id, seller.name);

/** iOS gets the link apart when it has words of its own. A share sheet that doesn't open needs no word. */
export function shareLink(words: string, url: string, wordsOnIos?: string) {
  const apart = wordsOnIos ? { message: t(wordsOnIos), url } : undefined;
  share(`${t(words)} ${url}`, apart).catch(() => undefined);
}

const PRODUCT = 'Check out this Product!';
const VENDOR = 'Check out this Vendor Profile !';

/** How ads and sellers are passed on: property's links lead to the share host, the others' to the API host. */
export const sharing = {
  property: {
    ad: (ad: ListingAd) => shareLink(PRODUCT, link(`${SHARE_URL}/product`, ad._id, ad.shortTitle)),
    seller: (seller: SellerInfo) =>
      shareLink('Check out this Vendor Profile!', profileLink(seller), 'Check this profile'),
  },
  others: {
    ad: (ad: ListingAd) => shareLink(PRODUCT, link(`${BASE_URL}/product`, ad._id, ad.shortTitle), PRODUCT),
    seller: (seller: SellerInfo) => shareLink(VENDOR, link(`${BASE_URL}/vendor`, seller._id, seller.name), VENDOR),
  },
};

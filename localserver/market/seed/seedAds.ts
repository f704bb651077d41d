import { dice } from '../../core/dice';
import { seedId } from '../../core/people';
import { wareUrl } from '../../core/pictures';
import { HOUR, MINUTE } from '../../core/time';
import type { World } from '../../core/world';
import type { Ad } from '../ads';
import { categories, type Vertical } from '../categories';
import { areas } from './areas';
import { cars } from './cars';
import { homes } from './homes';
import type { Offer } from './offer';
import { furniture, goods } from './things';

/** Places among the people; one has a very long name and one no picture. */
const sellers = [3, 5, 7, 9, 11, 12, 15, 17, 23, 25, 29, 33, 38];

function adOf(world: World, vertical: Vertical, offer: Offer, number: number): Ad {
  const roll = dice(number);
  const { seller = sellers[number % sellers.length], ...fields } = offer.fields;
  const category = categories.find(({ name }) => name === offer.category)!;
  const [city, lat, long] = areas[offer.area];
  const phoneNo = `9715${[0, 2, 5, 6][Number(seller) % 4]}${5_550_100 + Number(seller)}`;
  return {
    _id: seedId(0x132, number),
    userid: world.people[Number(seller)]._id,
    add_post: vertical,
    status: 'live',
    createdAt: new Date(Date.now() - (number % 100) * 7 * HOUR - number * MINUTE).toISOString(),
    viewsCount: 12 + roll.below(900),
    images: offer.pictures.map((name, at) => ({
      _id: seedId(0x133, number * 10 + at),
      slNo: at + 1,
      image: `/${wareUrl(name)}`,
    })),
    mainCategory: category._id,
    subCategory: category.subcategories.find(({ name }) => name === offer.sub)!._id,
    propertyType: category.propertytype,
    shortTitle: offer.title,
    price: offer.price,
    // The form for homes sends none.
    currency: vertical === 'Property' ? undefined : 'AED',
    country: 'United Arab Emirates',
    city,
    location: `${offer.area}, ${city}`,
    lat,
    long,
    phoneNo,
    whatsapp: phoneNo,
    ...fields,
  };
}

export function seedAds(world: World): Ad[] {
  const offers: [Vertical, Offer[]][] = [
    ['Property', homes()],
    ['Motors', cars()],
    ['classified', goods()],
    ['Furniture and Garden', furniture()],
  ];
  return offers
    .flatMap(([vertical, all], at) => all.map((offer, index) => adOf(world, vertical, offer, (at + 1) * 100 + index)))
    .sort((one, other) => other.createdAt.localeCompare(one.createdAt));
}

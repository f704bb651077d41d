/*
 * Serves two fixed groups of homes as the top categories. The query only chooses the page; nothing
 * in it filters the groups.
 */
import { seedId } from '../../core/people';
import { pageOf, type Routes } from '../../core/request';

const place = { city: 'Dubai', country: 'United Arab Emirates' };
/**
 * An empty picture name gives an empty list of images. `where` replaces the default place as a
 * whole, so passing only a country leaves the ad without a city.
 */
const ad = (
  index: number,
  shortTitle: string,
  price: number | undefined,
  picture: string,
  where: { city?: string; country: string } = place,
) => ({
  _id: seedId(9, index),
  shortTitle,
  price,
  images: picture ? [{ image: `/uploads/posts/${picture}.jpg` }] : [],
  ...where,
});

/**
 * The index given to each ad makes its id, so it must be unique across both groups. The last ad
 * lacks price, photo and city.
 */
const groups = [
  {
    _id: seedId(10, 1),
    categoryName: 'Apartments for rent',
    selecttype: 'Property for Rent',
    properties: [
      ad(1, 'Two bedrooms over the marina, chiller free', 145000, 'marina'),
      ad(2, 'Quiet studio near the metro', 52000, 'skyline-dusk'),
      ad(3, 'Family flat with a view of the creek', 98000, 'corniche', { ...place, city: 'Sharjah' }),
    ],
  },
  {
    _id: seedId(10, 2),
    categoryName: 'Villas for sale',
    selecttype: 'Property for Sale',
    properties: [
      ad(4, 'Villa with courtyard and old lemon trees', 4850000, 'villa', { ...place, city: 'Abu Dhabi' }),
      ad(5, 'Corner villa, evening sun', 6200000, 'villa-evening'),
      ad(6, 'Plot with permission to build', undefined, '', { country: place.country }),
    ],
  },
];

export const routes: Routes = {
  'GET /apis/property/gettopcategory': ({ query }) => {
    const { rows, ...page } = pageOf(groups, query, 10);
    return { data: rows, ...page };
  },
};

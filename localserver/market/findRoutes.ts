/*
 * Answers the searches of the market: plain lists, ads near a point, and ads grouped by kind or
 * category. Handlers take the live ads, narrow them with the shared query fields of Wanted, then
 * sort or group, and cut the page last, so that order and totals cover everything found. The
 * marketplace overview alone skips the narrowing and pages each vertical separately. Only the
 * recommendations are exported as an open route.
 */
import { numberText, optional, withInput } from '../core/input';
import { type Call, type OpenRoutes, pageOf, type Routes } from '../core/request';
import type { World } from '../core/world';
import { type Ad, adsPage, liveAds, showAd } from './ads';
import { categories, categoryOf, verticals } from './categories';
import { matching, subcategoryOf, Wanted } from './matching';

/**
 * Builds a handler around a source of ads; the source decides the order, as matching only filters.
 */
const listOf = (adsOf: (world: World) => Ad[]) =>
  withInput<typeof Wanted, Call>(Wanted, ({ world, query, input }) => {
    // Whichever of them is chosen, the others stay on offer.
    const around = matching(adsOf(world), { ...input, subCategory: '' });
    // Subcategories come in the order of the categories, and only those with at least one ad in
    // `around`.
    const subcategories = categories
      .flatMap((category) => category.subcategories)
      .filter(({ _id }) => around.some((ad) => ad.subCategory === _id));
    // The second pass applies the chosen subcategory, which the first had blanked.
    return { ...adsPage(world, matching(around, input), query), subcategories };
  });

const list = listOf(liveAds);

/** Homes are recommended by how often they were opened; goods, which have no other list, stay the newest first. */
const recommended = (world: World) => [
  ...liveAds(world, 'Property').sort((one, other) => other.viewsCount - one.viewsCount),
  ...liveAds(world).filter((ad) => ad.add_post !== 'Property'),
];

const KILOMETRES_PER_DEGREE = 111.2;
/** Where somebody is taken to be who sends no position. */
const DUBAI = { lat: 25.2048, long: 55.2708 };

/** Over such short ways the earth is flat enough. */
function kilometresTo(ad: Ad, lat: number, long: number) {
  // A degree of longitude shrinks towards the poles: at latitude 25 the cosine is about 0.91, so
  // one degree east is some 101 km. An ad without a position gives NaN here.
  const east = (Number(ad.long) - long) * Math.cos((lat * Math.PI) / 180);
  return Math.hypot(Number(ad.lat) - lat, east) * KILOMETRES_PER_DEGREE;
}

export const openRoutes: OpenRoutes = { 'GET /apis/property/recommandproperty/live': listOf(recommended) };

export const routes: Routes = {
  'GET /apis/property/propertyfilter/live': list,
  'GET /apis/property/global-search-list/live': list,
  'GET /apis/motors/motorsdetails/live': list,

  'GET /apis/property/nearbyproperty/live': withInput(
    {
      ...Wanted.entries,
      lat: optional(numberText(-90, 90)),
      long: optional(numberText(-180, 180)),
      kilometer: numberText(0, 500),
    },
    ({ world, query, input }) => {
      // Each coordinate falls back separately, and a 0 that was sent is kept.
      const away = (ad: Ad) => kilometresTo(ad, input.lat ?? DUBAI.lat, input.long ?? DUBAI.long);
      // A NaN distance fails this comparison, so ads without a position drop out before the sort,
      // which needs real numbers.
      const near = matching(liveAds(world), input).filter((ad) => away(ad) <= input.kilometer);
      return adsPage(
        world,
        near.sort((one, other) => away(one) - away(other)),
        query,
      );
    },
  ),

  'GET /apis/property/property-global-search-by-group': withInput(Wanted, ({ world, query, input }) => {
    const groups = new Map<string, Ad[]>();
    for (const ad of matching(liveAds(world), input)) {
      // A field that an ad lacks joins as an empty text, so such ads still get a group.
      const key = [ad.mainCategory, ad.subCategory, ad.propertyType, ad.city].join(' ');
      groups.set(key, [...(groups.get(key) ?? []), ad]);
    }
    // The largest group comes first; groups of equal size stay in the order in which they were
    // first met.
    const { rows, ...page } = pageOf(
      [...groups].sort(([, one], [, other]) => other.length - one.length),
      query,
      10,
    );
    // The first ad of a group supplies the names for all of it.
    const data = rows.map(([_id, ads]) => ({
      _id,
      mainCategory: { _id: ads[0].mainCategory, name: categoryOf(ads[0].mainCategory)?.name },
      subCategory: subcategoryOf(ads[0]),
      propertyType: ads[0].propertyType,
      city: ads[0].city,
      count: ads.length,
    }));
    return { data, ...page };
  }),

  'GET /apis/property/gettopcategory': withInput(Wanted, ({ world, query, input }) => {
    const ads = matching(liveAds(world), input);
    // Categories without a matching ad go before paging, so they take up no room on a page.
    const groups = categories
      .map((category) => ({ category, own: ads.filter((ad) => ad.mainCategory === category._id) }))
      .filter(({ own }) => own.length);
    const { rows, ...page } = pageOf(groups, query, 10);
    const data = rows.map(({ category: { _id, name, vertical, selecttype, subcategories }, own }) => ({
      _id,
      categoryName: name,
      selecttype,
      subcategories,
      // Homes are shown on larger cards.
      properties: own.slice(0, vertical === 'Property' ? 6 : 12).map((ad) => showAd(world, ad)),
    }));
    return { data, ...page };
  }),

  // Each vertical is paged by itself, and left out past its last page.
  'GET /apis/property/getMarketPlacedata': ({ world, query }) => ({
    data: verticals
      .map((groupName) => ({ groupName, properties: adsPage(world, liveAds(world, groupName), query).users }))
      .filter(({ properties }) => properties.length),
  }),
};

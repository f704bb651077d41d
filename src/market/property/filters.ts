import type { Query } from '#/core/net/apiPath';

export interface Range {
  min: number;
  max: number;
}

/** What the list of matching homes is opened with. A missing field counts as an empty one. */
export interface PropertyFilters {
  /** The purpose, such as "Property for Rent". */
  type?: string;
  location?: string;
  categoryId?: string;
  subCategoryId?: string;
  priceRange?: Range;
  /** Square metres. */
  areaSize?: Range;
  bedrooms?: string;
  bathrooms?: string;
  rentPaid?: string;
  // The server has no query field for these.
  furnishingType?: string;
  saleType?: string;
  projectCompletion?: string;
  projectStatus?: string;
  amenities?: string;
  realEstateAgency?: string;
  city?: string;
  searchText?: string;
}

type Subcategories = { _id: string; name: string }[];

/** What the lists of cars, goods and furniture are opened with; the texts are as they were typed. */
export interface ListingFilterParams {
  category?: string;
  subcategories?: Subcategories;
  /** The vertical's `add_post`. */
  type?: string;
  age?: string | null;
  usage?: string | null;
  condition?: string | null;
  minPrice?: string;
  maxPrice?: string;
  title?: string;
  city?: string;
  // Cars only.
  /** The same as `subcategories`. */
  subCategory?: Subcategories;
  makemodel?: string;
  regional_specs?: string | null;
  fueltype?: string | null;
  transmissiontypes?: string | null;
  yearFrom?: string;
  yearTo?: string;
}

/** Empty fields aren't sent; a "0" is. */
export const filledIn = (query: Query): Query =>
  Object.fromEntries(Object.entries(query).filter(([, value]) => (value ?? '') !== ''));

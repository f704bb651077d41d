type Subcategories = { _id: string; name: string }[];

/** What the lists of cars, goods and furniture are opened with. Texts are as typed, but for a known city. */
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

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

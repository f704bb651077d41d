import { seedId } from '../core/people';

/** An ad's `add_post`. */
export const verticals = ['Property', 'Motors', 'classified', 'Furniture and Garden'] as const;
export type Vertical = (typeof verticals)[number];

export const purposes = ['Property for Rent', 'Property for Sale', 'Off-plan Properties'] as const;
const [RENT, SALE, OFF_PLAN] = purposes;

export interface Category {
  _id: string;
  name: string;
  vertical: Vertical;
  /** Of property only; the app reads the purpose under both names. */
  propertytype?: string;
  selecttype?: string;
  subcategories: { _id: string; name: string }[];
}

const rows: [Vertical, name: string, subcategories: string[], purpose?: string][] = [
  ['Property', 'Apartments for rent', ['Studio', 'Apartment', 'Penthouse'], RENT],
  ['Property', 'Villas for sale', ['Villa', 'Townhouse'], SALE],
  ['Property', 'Rooms for Rent', ['Private Room', 'Bed Space'], RENT],
  ['Property', 'Apartments for sale', ['Studio', 'Apartment', 'Penthouse'], SALE],
  ['Property', 'Villas for rent', ['Villa', 'Townhouse'], RENT],
  ['Property', 'New Projects', ['Apartment', 'Townhouse', 'Villa'], OFF_PLAN],
  ['Property', 'Commercial', ['Office', 'Retail Shop'], RENT],
  ['Property', 'Land', ['Residential Plot', 'Farm'], SALE],
  ['Motors', 'Used Cars', ['Sedan', 'SUV', 'Hatchback', 'Coupe']],
  ['Motors', 'New Cars', ['Sedan', 'SUV']],
  ['Motors', 'Vans & Trucks', ['Pick up Truck', 'Van']],
  ['classified', 'Electronics', ['Mobile Phones', 'Computers', 'Cameras', 'TV & Audio']],
  ['classified', 'Sports & Hobbies', ['Bicycles', 'Musical Instruments', 'Books', 'Camping & Fitness']],
  ['classified', 'Fashion & Beauty', ['Watches', 'Bags & Shoes', 'Perfumes']],
  ['classified', 'Home Appliances', ['Kitchen', 'Laundry']],
  ['Furniture and Garden', 'Living Room', ['Sofas', 'Armchairs', 'Tables', 'Shelves']],
  ['Furniture and Garden', 'Bedroom', ['Beds & Mattresses', 'Wardrobes']],
  ['Furniture and Garden', 'Home Decor', ['Lighting', 'Rugs', 'Art & Pottery']],
  ['Furniture and Garden', 'Garden', ['Garden Furniture', 'Plants']],
];

/** The app's "Rooms for Rent" shortcut knows this id. */
const ROOMS = '6968a41d18bd6696f998fa38';

export const categories: Category[] = rows.map(([vertical, name, subcategories, purpose], index) => ({
  _id: name === 'Rooms for Rent' ? ROOMS : seedId(0x130, index + 1),
  name,
  vertical,
  propertytype: purpose,
  selecttype: purpose,
  subcategories: subcategories.map((sub, at) => ({ _id: seedId(0x131, (index + 1) * 100 + at), name: sub })),
}));

export const categoryOf = (id: unknown) => categories.find((category) => category._id === id);

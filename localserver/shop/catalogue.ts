/*
 * Builds the shop's product data from the shelves of goods.ts and gives it out per world. One pass
 * over the departments makes the category and subcategory records and, as a side effect, fills one
 * flat list of products that point back to both by id. Ids are drawn from a single running count,
 * so goods added in the middle shift the numbers of all that come after them.
 */
import { seedId } from '../core/people';
import { wareUrl } from '../core/pictures';
import { roomState, type World } from '../core/world';
import { departments, type Shelf, type Shot, sizeRuns } from './goods';

export interface Product {
  _id: string;
  productname: string;
  description: string;
  images: string[];
  price: number;
  stock: number;
  /**
   * Empty for goods without a run of sizes. Otherwise each price is the full one for that size,
   * before the discount.
   */
  sizes: { _id: string; size: string; price: number; stock: number }[];
  specialDiscount: { isDiscounted: boolean; value: number };
  vendorId: string;
  categoryId: string;
  subcategoryId: string;
  showcase: string[];
}

/** As the app puts it behind the folder of products. */
const fileName = (picture: Shot) => wareUrl(picture).replace('uploads/', '');

export const showcases = ['Best Deals', 'New Arrivals', 'Free Delivery', 'Gift Item'];

function seedCatalogue() {
  let made = 0;
  // Categories, subcategories, products and sizes share one sequence: Fashion takes 1, Dresses 2,
  // the first dress 3 and its five sizes 4 to 8.
  const nextId = () => seedId(0x201, ++made);
  const products: Product[] = [];

  function stock({ name, about, sizes, goods }: Shelf, categoryId: string, department: string) {
    const _id = nextId();
    for (const [index, [productname, price, value, ...pictures]] of goods.entries()) {
      // Stands in the order of `showcases`, as the filter below matches by position. The first
      // dress, at 189 with 20 percent off, lands in Best Deals and New Arrivals but not in Free
      // Delivery.
      const shown = [value >= 15, index === 0, price >= 300, ['Gifts', 'Toys', 'Beauty'].includes(department)];
      products.push({
        _id: nextId(),
        productname,
        description: about,
        images: pictures.map(fileName),
        price,
        stock: 120,
        sizes: Object.entries(sizes ? sizeRuns[sizes] : {}).map(([size, extra]) => ({
          _id: nextId(),
          size,
          price: Math.round((price + extra) * 100) / 100,
          stock: size === 'XXL' ? 0 : 120,
        })),
        specialDiscount: { isDiscounted: value > 0, value },
        vendorId: seedId(0x202, 1),
        categoryId,
        subcategoryId: _id,
        showcase: showcases.filter((_, group) => shown[group]),
      });
    }
    // Index 3 is the first picture, after name, price and percentage. A shelf without goods would
    // throw here.
    return { _id, name, image: `/${wareUrl(goods[0][3])}` };
  }

  const categories = Object.entries(departments).map(([name, shelves]) => {
    const _id = nextId();
    const subcategories = shelves.map((shelf) => stock(shelf, _id, name));
    return { _id, name, image: subcategories[0].image, subcategories };
  });
  return { categories, products };
}

export const catalogue = roomState(seedCatalogue);

export const productOf = (world: World, id: string) => catalogue(world).products.find(({ _id }) => _id === id);

/** For seeds and tests. */
export const productNamed = (world: World, name: string) =>
  catalogue(world).products.find(({ productname }) => productname === name)!;

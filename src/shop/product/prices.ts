import { roundToFils } from '../money';
import type { ShopProduct, Size } from '../records';

export interface Price {
  oldPrice: number;
  /** Percent; 0 without a discount. */
  discount: number;
  finalPrice: number;
}

function discounted(oldPrice: number, { specialDiscount: { isDiscounted, value } }: ShopProduct): Price {
  const discount = isDiscounted ? value : 0;
  return { oldPrice, discount, finalPrice: roundToFils(oldPrice - (oldPrice * discount) / 100) };
}

/** On a card a first size that costs 0 gives way to the product's own price. */
export const cardPrice = (product: ShopProduct) => discounted(product.sizes[0]?.price || product.price || 0, product);

/** On the product's page 0 is a price like any other. */
export const pagePrice = (product: ShopProduct, size: Size | undefined = product.sizes[0]) =>
  discounted(size?.price ?? product.price ?? 0, product);

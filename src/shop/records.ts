import * as v from 'valibot';
import { productpath } from '#/core/config';
import { mediaUrl } from '#/core/media/mediaUrl';
import { flag, group, id, maybe, maybeNumber, maybeText, number, rowsOf, text } from '#/core/net/schemas';

export const fileNames = rowsOf(id);

/** It goes back to the server whole when it is added to the cart. */
const Size = v.looseObject({ _id: maybeText, size: text, price: maybeNumber, stock: maybeNumber });
export type Size = v.InferOutput<typeof Size>;

export const ShopProduct = v.object({
  _id: id,
  productname: text,
  description: text,
  images: fileNames,
  price: maybeNumber,
  stock: maybeNumber,
  sizes: rowsOf(Size),
  specialDiscount: group({ isDiscounted: flag, value: number }),
  vendorId: maybeText,
});
export type ShopProduct = v.InferOutput<typeof ShopProduct>;

export const Subcategory = v.object({ _id: id, name: text, image: text });
export type Subcategory = v.InferOutput<typeof Subcategory>;

export const ShopCategory = v.object({ ...Subcategory.entries, subcategories: rowsOf(Subcategory) });
export type ShopCategory = v.InferOutput<typeof ShopCategory>;

export const ProductGroup = v.object({ showcasecategory: maybeText, products: rowsOf(ShopProduct) });
export type ProductGroup = v.InferOutput<typeof ProductGroup>;

/** An order carries its lines whole. `productId` is missing once the product is gone. */
export const CartLine = v.looseObject({
  _id: id,
  productId: maybe(v.looseObject({ _id: id, productname: text, images: fileNames })),
  size: text,
  price: number,
  qty: number,
});
export type CartLine = v.InferOutput<typeof CartLine>;

export const productPicture = (fileName?: string) => mediaUrl(fileName, productpath);

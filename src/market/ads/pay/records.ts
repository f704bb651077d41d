import * as v from 'valibot';
import { id, number, text } from '#/core/net/schemas';

/** It goes back to the server whole. `discount` is an amount, not a percentage. */
export const AdPackage = v.looseObject({
  _id: id,
  name: text,
  description: text,
  currency: text,
  price: number,
  discount: number,
});
export type AdPackage = v.InferOutput<typeof AdPackage>;

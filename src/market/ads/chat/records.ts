import * as v from 'valibot';
import { id, maybe, number, rowsOf, text } from '#/core/net/schemas';
import { ListingAd } from '../records';

/** A conversation is one ad and two people. `userId` is the viewer. */
export interface Parties {
  productId: string;
  userId: string;
  otherUserId: string;
}

const Product = v.pick(ListingAd, ['images', 'shortTitle', 'currency', 'price']);
export type Product = v.InferOutput<typeof Product>;

export const ProductChatThread = v.object({
  _id: id,
  participants: rowsOf(v.object({ _id: id, name: text })),
  /** Of an ad that was deleted only the id is left, or nothing. */
  productId: maybe(
    v.union([
      v.pick(ListingAd, ['_id', 'images']),
      v.pipe(
        id,
        v.transform((_id) => ({ _id, images: [] })),
      ),
    ]),
  ),
  lastMessage: text,
  lastMessageAt: text,
});
export type ProductChatThread = v.InferOutput<typeof ProductChatThread>;

/** Somebody's id, alone or in their record. */
const person = v.fallback(
  v.union([
    v.string(),
    v.pipe(
      v.object({ _id: v.string() }),
      v.transform(({ _id }) => _id),
    ),
  ]),
  '',
);

const ProductChatMessage = v.pipe(
  v.object({ _id: id, message: text, sender: person, senderId: person, createdAt: text }),
  v.transform(({ sender, senderId, ...message }) => ({ ...message, senderId: sender || senderId })),
);
export type ProductChatMessage = v.InferOutput<typeof ProductChatMessage>;

export const ProductChatPage = v.object({
  messages: rowsOf(ProductChatMessage),
  product: maybe(Product),
  totalPages: number,
});

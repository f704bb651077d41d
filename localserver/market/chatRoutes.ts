import * as v from 'valibot';
import { id, LONG_TEXT, withInput } from '../core/input';
import { asMyself, pageOf, refuse, type Routes } from '../core/request';
import { newId, type Person, userPreview, type World } from '../core/world';
import { blocked } from '../profile/relations';
import { showAd, visibleAd } from './ads';
import { type AdChat, adChats } from './chats';

const NOT_YOURS = 'This conversation is not yours';

/** The conversation of these two about an ad; one that isn't kept yet when they have written nothing. */
function chatOf(world: World, me: Person, productId: string, otherId: string): AdChat {
  const ad = visibleAd(world, me, productId);
  const other = world.person(otherId);
  if (!other || other.hidden) refuse(404, 'This account is not available');
  if (other === me || (ad.userid !== me._id && ad.userid !== other._id)) refuse(403, NOT_YOURS);
  const buyerId = ad.userid === me._id ? other._id : me._id;
  const kept = adChats(world).find((chat) => chat.ad === ad && chat.buyerId === buyerId);
  return kept ?? { _id: newId(), ad, buyerId, messages: [] };
}

const lastAt = (chat: AdChat) => chat.messages.at(-1)!.createdAt;

/** Kept exactly as it was typed. */
const words = v.pipe(
  v.string(),
  v.maxLength(LONG_TEXT),
  v.check((text) => !!text.trim(), 'Write a message first'),
);

export const routes: Routes = asMyself(
  {
    'GET /apis/productchat/product-chat-list/user/:userId': ({ world, me, params }) => {
      if (params.userId !== me._id) refuse(403, NOT_YOURS);
      return adChats(world)
        .filter(({ ad, buyerId }) => buyerId === me._id || ad.userid === me._id)
        .filter(({ ad, buyerId }) => ![ad.userid, buyerId].some((one) => world.person(one)?.hidden))
        .sort((one, other) => lastAt(other).localeCompare(lastAt(one)))
        .map((chat) => ({
          _id: chat._id,
          participants: [chat.buyerId, chat.ad.userid].flatMap((one) => world.person(one) ?? []).map(userPreview),
          productId: { _id: chat.ad._id, images: chat.ad.images },
          lastMessage: chat.messages.at(-1)!.message,
          lastMessageAt: lastAt(chat),
        }));
    },

    'GET /apis/productchat/product-chat/:productId/:userId/:otherId': ({ world, me, params, query }) => {
      if (params.userId !== me._id) refuse(403, NOT_YOURS);
      const { ad, messages } = chatOf(world, me, params.productId, params.otherId);
      if (!query.page) return { messages };
      const { rows, totalPages } = pageOf(messages.toReversed(), query);
      return {
        messages: rows.map(({ senderId, ...message }) => ({ ...message, sender: { _id: senderId } })),
        product: showAd(world, ad),
        totalPages,
      };
    },

    'POST /apis/productchat/product-chat-send': withInput(
      { productId: id, receiverId: id, message: words },
      ({ world, me, input }) => {
        const chat = chatOf(world, me, input.productId, input.receiverId);
        if (blocked(world, me._id, input.receiverId)) refuse(403, 'You can’t write to this account');
        const sent = { _id: newId(), senderId: me._id, message: input.message, createdAt: new Date().toISOString() };
        if (chat.messages.push(sent) === 1) adChats(world).push(chat);
        return { success: true, data: sent };
      },
    ),
  },
  'senderId',
);

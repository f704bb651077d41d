import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { id, maybeNumber, number, rowsOf, text } from '#/core/net/schemas';

export const Gift = v.object({ _id: id, name: text, icon: text, coinCost: number });
export type Gift = v.InferOutput<typeof Gift>;

/** Without `coins` the balance isn't known. */
const CoinWallet = v.object({ coins: maybeNumber });
export type CoinWallet = v.InferOutput<typeof CoinWallet>;

export async function fetchGifts() {
  const { data } = await apiClient.get('/apis/live/gifts');
  const answer = v.parse(v.looseObject({}), data);
  return v.parse(rowsOf(Gift), answer.gifts ?? answer.data);
}

export async function fetchWallet(userId?: string): Promise<CoinWallet> {
  const { data } = await apiClient.get('/apis/monetisation/wallet', { params: { userId } });
  return v.parse(CoinWallet, data);
}

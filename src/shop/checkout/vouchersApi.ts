import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { group, maybe, rowsOf } from '#/core/net/schemas';
import { PromoCode } from '../vouchers';

const Vouchers = group({ success: maybe(v.boolean()), data: rowsOf(PromoCode) });

export async function getVouchers(signal?: AbortSignal) {
  const answer = await apiClient.get('/apis/promo/list', { params: { page: 1, limit: 10 }, signal });
  const { success, data } = v.parse(Vouchers, answer.data);
  return success === false ? [] : data;
}

import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { accepted } from '#/core/net/http';
import { rowsOf, text } from '#/core/net/schemas';
import { currentUserId } from '#/core/session/storedUser';
import { costOf } from './amounts';
import { AdPackage } from './records';

export async function fetchPackages(signal: AbortSignal) {
  const { data } = await apiClient.get('/apis/package/list', { signal });
  return v.parse(v.object({ data: rowsOf(AdPackage) }), data).data;
}

export const assignPackage = (adId: string, userid: string, details: AdPackage) =>
  accepted(
    apiClient.post(apiPath`/apis/property/update-payment-package/${adId}/package`, {
      userid,
      packageid: details._id,
      details,
    }),
  );

export async function fetchPaymentIntentClientSecret(chosen: AdPackage) {
  const { total, currency } = costOf(chosen);
  if (total <= 0) throw new Error('Invalid amount');
  const { data } = await apiClient.post('/apis/live/createPayment', {
    amount: total,
    currency: currency.toLowerCase(),
  });
  const { clientSecret } = v.parse(v.object({ clientSecret: text }), data);
  if (!clientSecret) throw new Error('Failed to create PaymentIntent');
  return clientSecret;
}

export async function reportPayment(id: string, chosen: AdPackage) {
  const userId = await currentUserId();
  if (!userId) return;
  const { total, currency } = costOf(chosen);
  await apiClient.post('/apis/live/add-transaction-buyandsellpayment', {
    id,
    userId,
    paymentType: 'googlepay',
    packageid: chosen._id,
    currency,
    amount: total,
    paymentStatus: 'approved',
  });
}

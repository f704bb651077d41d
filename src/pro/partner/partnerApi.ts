import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { apiPath } from '#/core/net/apiPath';
import { accepted } from '#/core/net/http';
import { type BankAccount, type PartnerApplication, PartnerSummary } from './records';

export const partnerApi = {
  summary: async () => v.parse(PartnerSummary, (await apiClient.get('/apis/creator-partners/me')).data),
  apply: (application: PartnerApplication) => accepted(apiClient.post('/apis/creator-partners/apply', application)),
  settings: (changed: { adsEnabled: boolean } | { destination: BankAccount }) =>
    accepted(apiClient.patch('/apis/creator-partners/settings', changed)),
  /** The server makes one payout for one key, however often it is sent. */
  payout: (amountMinor: number, requestKey: string) =>
    accepted(apiClient.post('/apis/creator-partners/payouts', { amountMinor, requestKey })),
  cancel: (payoutId: string) => accepted(apiClient.post(apiPath`/apis/creator-partners/payouts/${payoutId}/cancel`)),
};

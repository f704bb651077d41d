import { queryClient } from '#/core/query';
import { getBilling } from '../advertiser';
import { useFreshData } from '../kit/useFreshData';

const BILLING = 'billing';

/** The advertiser's balance and card. */
export const useBilling = () => useFreshData([BILLING], getBilling);

/** On the screens further down, for after a charge: the old balance would invite a second one. */
export const forgetBilling = () =>
  void queryClient.resetQueries({ type: 'inactive', predicate: ({ queryKey }) => queryKey.at(-1) === BILLING });

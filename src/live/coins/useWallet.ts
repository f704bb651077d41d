import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useUser } from '#/core/session/UserProvider';
import { alert } from '#/core/tell';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { type CoinCredit, fetchWalletUser } from './coinsApi';
import { buyCoins, type CoinPackage, loadCoinProducts, setCoinsCreditedHandler, startBilling } from './purchases';

/** The packages on sale, and what to say when there are none. */
async function loadOffer(): Promise<{ products: CoinPackage[]; note: string }> {
  if (!(await startBilling())) return { products: [], note: 'The store is not available on this device.' };
  const { products, billing, storeUnavailable } = await loadCoinProducts();
  if (storeUnavailable) return { products, note: 'Could not reach the store. Please try again.' };
  const switchedOn = billing.google || billing.apple;
  return {
    products,
    note: switchedOn ? 'No coin packages are on sale right now.' : 'Coin purchases are not switched on yet.',
  };
}

const creditText = ({ coinsAdded, coins }: CoinCredit) =>
  t('{{n}} coins are in your wallet. You now have {{total}}.', { n: coinsAdded ?? '', total: coins ?? '' })
    .replace(/\s+/g, ' ')
    .trim();

function sayWhyNot(error: unknown) {
  const message = (error instanceof Error && error.message) || 'Could not open the store.';
  if (!/cancel/i.test(message)) alert('Could not start that purchase', message);
}

export function useWallet() {
  const userId = useUser().user?._id;
  const focused = useIsFocused();
  const wallet = useServerData({
    name: ['coin wallet'],
    load: () => fetchWalletUser(userId),
    enabled: focused && !!userId,
    gcTime: 0,
  });
  const offer = useServerData({ name: ['coin packages'], load: loadOffer, gcTime: 0 });
  const [selected, select] = useState<CoinPackage>();
  const { run: buy, busy: buying } = useAction(async () => selected && buyCoins(selected.sku), sayWhyNot);

  const credited = useEffectEvent((credit: CoinCredit) => {
    // The reload may fail, and the balance from before the purchase would invite a second one.
    wallet.change((owner) => owner && { ...owner, coins: credit.coins ?? owner.coins });
    void wallet.reload();
    alert('Coins added', creditText(credit));
  });
  // The wallet may lie in the stack twice: the one that comes to the front takes the handler back.
  useEffect(() => {
    if (focused) setCoinsCreditedHandler((credit) => credited(credit));
  }, [focused]);
  useEffect(() => () => setCoinsCreditedHandler(), []);

  return {
    owner: wallet.data,
    loading: !!userId && wallet.status === 'loading',
    products: offer.data?.products ?? [],
    // While it is asked again nothing is said: a press that brings the same words would seem to have done nothing.
    note: offer.fetching ? undefined : offer.status === 'failed' ? 'Could not load coin packages.' : offer.data?.note,
    loadPackages: offer.reload,
    selected,
    select,
    buy,
    buying,
  };
}

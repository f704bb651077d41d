import type { NavigationProp } from '@react-navigation/native';
import { openWeb } from '#/core/links';
import { isDropped } from '#/core/net/http';
import { alert } from '#/core/tell';
import { adDestination, type DeliveredAd, trackAdEvent, whyThisAd } from '../adDelivery';

type Navigation = Pick<NavigationProp<ReactNavigation.RootParamList>, 'navigate'>;

/** Follows the ad's invitation. A press counts wherever it leads. */
export function openAd(ad: DeliveredAd, navigation: Navigation) {
  trackAdEvent(ad.deliveryId, 'AD_CTA_CLICK');
  trackAdEvent(ad.deliveryId, 'AD_CLICK');
  const to = adDestination(ad);
  if (!to) return;
  if ('url' in to) void openWeb(to.url);
  else if (to.name === 'PostDetail') navigation.navigate(to.name, to.params);
  else navigation.navigate(to.name, to.params);
}

/** Says why the viewer got this ad; nothing when somebody else has signed in meanwhile. */
export async function explainAd(ad: DeliveredAd, title: string) {
  const reason =
    ad.whyThisAd || (await whyThisAd(ad.deliveryId ?? '').catch((error) => (isDropped(error) ? undefined : '')));
  if (reason !== undefined) alert(title, reason || 'An advertiser chose to reach people like you.');
}

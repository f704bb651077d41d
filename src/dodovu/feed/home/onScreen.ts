import type { ViewabilityConfigCallbackPairs, ViewToken } from 'react-native';
import { create } from 'zustand';
import { reportImpression, VIEWABILITY } from '../adDelivery';
import type { TimelineRow } from './rows';

/**
 * What of the timeline can be seen. It stands outside the screen, so that scrolling draws only the rows anew that come
 * or go, and not the whole list.
 */
const useOnScreen = create(() => ({
  /** Half of the row is there now. */
  now: new Set<string>(),
  /** It has been for a second, and hasn't left since. */
  seen: new Set<string>(),
  /** What stands above the posts. */
  header: true,
}));

/** A row counts as on screen once it has stayed for a second, and no longer when it leaves. */
export const useIsOnScreen = (id: string) => useOnScreen(({ seen }) => seen.has(id));
export const useIsHeaderOnScreen = () => useOnScreen(({ header }) => header);

/** Called with every step of scrolling: only a change is told to the rows. */
export function noteHeader(header: boolean) {
  if (header !== useOnScreen.getState().header) useOnScreen.setState({ header });
}

type Change = { viewableItems: ViewToken<TimelineRow>[] };
const idsOf = ({ viewableItems }: Change) => new Set(viewableItems.map(({ item }) => item.id));

const within = (now: Set<string>, ids: string[]) => new Set(ids.filter((id) => now.has(id)));

function noteNow(change: Change) {
  const now = idsOf(change);
  useOnScreen.setState(({ seen }) => ({ now, seen: within(now, [...seen]) }));
}

/** Only adds: this report comes a second late, and a row that it misses may be back and playing its video. */
function noteSeen(change: Change) {
  useOnScreen.setState(({ now, seen }) => ({ seen: within(now, [...seen, ...idsOf(change)]) }));
  for (const { item } of change.viewableItems)
    if (item.type === 'sponsor') reportImpression(item.ad.deliveryId, VIEWABILITY);
}

const itemVisiblePercentThreshold = VIEWABILITY.fraction * 100;

/** A list takes these once and for all. */
export const watchRows: ViewabilityConfigCallbackPairs = [
  {
    viewabilityConfig: { itemVisiblePercentThreshold },
    onViewableItemsChanged: noteNow,
  },
  {
    viewabilityConfig: { itemVisiblePercentThreshold, minimumViewTime: VIEWABILITY.ms },
    onViewableItemsChanged: noteSeen,
  },
];

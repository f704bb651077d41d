import { useState } from 'react';
import type { ViewToken } from 'react-native';
import { createStore, type StoreApi, useStore } from 'zustand';

export type PostsOnScreen = StoreApi<{ ids: string[] }>;

/**
 * Which rows of a list are on screen, by their keys, from so many percent on; the list gets `pairs` as its
 * `viewabilityConfigCallbackPairs`. A store, so that scrolling draws only the rows anew that come or go.
 */
export function usePostsOnScreen(itemVisiblePercentThreshold = 50) {
  const [watch] = useState(() => {
    const store: PostsOnScreen = createStore(() => ({ ids: [] as string[] }));
    const onViewableItemsChanged = ({ viewableItems }: { viewableItems: ViewToken[] }) =>
      store.setState({ ids: viewableItems.map(({ key }) => key) });
    return { store, pairs: [{ viewabilityConfig: { itemVisiblePercentThreshold }, onViewableItemsChanged }] };
  });
  return watch;
}

export const useIsPostOnScreen = (store: PostsOnScreen, id: string) => useStore(store, ({ ids }) => ids.includes(id));

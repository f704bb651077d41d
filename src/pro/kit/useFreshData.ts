import { useIsFocused, useRoute } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useQueryKey, useServerData } from '#/core/useServerData';

/**
 * Server data that is loaded whenever its screen comes to the front, and belongs to that screen alone: an amount that
 * was remembered from an earlier visit may no longer be true.
 */
export function useFreshData<Data>(name: unknown[], load: () => Promise<Data>) {
  const { key } = useRoute();
  const focused = useIsFocused();
  const client = useQueryClient();
  const [viewer] = useQueryKey([]);
  useEffect(() => {
    // Otherwise the load at the return would join one that began before the user went away to pay.
    if (!focused) void client.cancelQueries({ queryKey: [viewer, key] });
  }, [client, focused, viewer, key]);
  return useServerData({ name: [key, ...name], load, enabled: focused, gcTime: 0 });
}

/** One pull to refresh for several loads. */
export const pullOf = (...loads: { refreshing: boolean; refresh: () => unknown }[]) => ({
  refreshing: loads.some(({ refreshing }) => refreshing),
  refresh: () => loads.forEach(({ refresh }) => refresh()),
});

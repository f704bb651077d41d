import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { SectionList, StyleSheet, Text } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { EmptyState } from '#/ui/EmptyState';
import { Loaded } from '#/ui/Loaded';
import { Screen } from '#/ui/Screen';
import { Tabs } from '#/ui/Tabs';
import { type OrderActions, OrderCard } from './orders/OrderCard';
import { getOrders } from './orders/ordersApi';

export type { Bought } from './orders/OrderCard';

interface OrdersScreenProps extends OrderActions {
  /** Of the list call. */
  path: string;
  /** As the server names them, in the order of the tabs. */
  states: string[];
  /** Above the delivered orders. */
  completedTitle?: string;
}

function useOrders(path: string, status: string) {
  return useServerData({
    name: ['orders', path, status],
    load: (signal) => getOrders(path, status, signal),
    // Read anew on return: a review may have been written meanwhile.
    enabled: useIsFocused(),
    // A remembered list would lack the order that somebody looks for before paying again.
    gcTime: 0,
  });
}

/** The user's orders in the chosen state, and under them those that were delivered. */
export function OrdersScreen({ path, states, completedTitle, ...actions }: OrdersScreenProps) {
  const [status, setStatus] = useState(states[0]);
  const chosen = useOrders(path, status);
  const completed = useOrders(path, 'Delivered');
  const sections = [{ key: 'chosen', data: chosen.data ?? [] }];
  // With no server, one "Try again" is enough.
  if (chosen.data || completed.data) sections.push({ key: 'completed', data: completed.data ?? [] });
  const retry = async () => void (await Promise.all([chosen.reload(), completed.reload()]));

  return (
    <Screen title="My Orders" background={D.page}>
      <Tabs
        tabs={states.map((key) => ({ key, label: key }))}
        value={status}
        onChange={setStatus}
        strong
        accent={actions.colors?.accent}
        style={styles.tabs}
      />
      <SectionList
        sections={sections}
        keyExtractor={(order) => order._id}
        stickySectionHeadersEnabled={false}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => <OrderCard order={item} {...actions} />}
        renderSectionHeader={({ section }) =>
          section.key === 'completed' ? (
            <Text accessibilityRole="header" style={styles.title}>
              {completedTitle}
            </Text>
          ) : null
        }
        renderSectionFooter={({ section }) => (
          <Loaded from={{ ...(section.key === 'chosen' ? chosen : completed), reload: retry }}>
            {(orders) =>
              section.key === 'completed' && !orders.length && !chosen.data?.length ? (
                <EmptyState icon="receipt-outline" title="Nothing here yet" />
              ) : null
            }
          </Loaded>
        )}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  tabs: { backgroundColor: D.surface },
  list: { paddingBottom: D.space.lg },
  title: { ...D.font.title, marginHorizontal: D.space.lg, marginTop: D.space.xl },
});

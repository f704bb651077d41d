import { type ReactElement, useRef } from 'react';
import { ActivityIndicator, FlatList, type FlatListProps, Pressable, StyleSheet, Text, View } from 'react-native';
import type { PagedListState } from '#/core/usePagedList';
import { DodovuPalette as D } from '#/core/theme/palette';
import { RefreshControl } from '#/platform/RefreshControl';
import { LoadFailed } from './LoadFailed';
import { Spinner } from './Spinner';

interface PagedListProps<Row, Item> extends Omit<
  FlatListProps<Item>,
  'data' | 'onEndReached' | 'refreshControl' | 'ListEmptyComponent' | 'ListFooterComponent'
> {
  list: PagedListState<Row>;
  /** In place of the list's rows: some of them, or several to a row. */
  data?: Item[];
  /** In place of rows, once it is known that there are none. */
  empty: ReactElement;
  /** Below the last row of the last page. */
  end?: ReactElement;
  /** While page 1 loads; a spinner where it is missing. */
  loading?: ReactElement;
  /** Above "Try again". `serverMessage(list.error, …)` gives the server's own words. */
  failed?: string;
}

/** The rows of `usePagedList` with the states that every list has: loading, nothing there, failed, and more to come. */
export function PagedList<Row, Item = Row>({
  list,
  data,
  empty,
  end,
  loading,
  failed = "Couldn't load this",
  ...props
}: PagedListProps<Row, Item>) {
  const height = useRef(0);
  const items = data ?? (list.rows as unknown as Item[]);
  const states = {
    loading: loading ?? <Spinner style={styles.loading} />,
    failed: <LoadFailed title={failed} error={list.error} onRetry={list.retry} />,
    ready: empty,
  };
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      onEndReachedThreshold={0.5}
      windowSize={7}
      {...props}
      // Stretched around a few rows it would keep its height as they arrive, and never report its end.
      contentContainerStyle={[!items.length && { flexGrow: 1 }, props.contentContainerStyle]}
      data={items}
      onEndReached={list.more}
      onLayout={(event) => {
        height.current = event.nativeEvent.layout.height;
        props.onLayout?.(event);
      }}
      onContentSizeChange={(contentWidth, contentHeight) => {
        // A browser's list looks for its end only while it scrolls, which a few rows can't.
        if (contentHeight < height.current - 1) list.more();
        props.onContentSizeChange?.(contentWidth, contentHeight);
      }}
      refreshControl={
        <RefreshControl refreshing={list.refreshing} onRefresh={() => void list.refresh()} color={D.primary} />
      }
      ListEmptyComponent={states[list.status]}
      // Always of one height: a footer that grows would report the end of the list again.
      ListFooterComponent={
        list.rows.length > 0 && (list.moreFailed || !list.ended) ? (
          <View style={styles.footer}>
            {list.moreFailed ? (
              <>
                <Text numberOfLines={2} style={styles.failed}>
                  {failed}
                </Text>
                <Pressable accessibilityRole="button" onPress={list.retry}>
                  <Text style={styles.retry}>Try again</Text>
                </Pressable>
              </>
            ) : null}
            {list.loadingMore ? <ActivityIndicator color={D.primary} /> : null}
          </View>
        ) : list.rows.length ? (
          end
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  loading: { flexGrow: 1, padding: 40 },
  footer: { height: 64, alignItems: 'center', justifyContent: 'center', paddingHorizontal: D.space.lg },
  failed: { ...D.font.meta, lineHeight: 16, textAlign: 'center' },
  retry: { ...D.font.action, color: D.primary, paddingVertical: 6, paddingHorizontal: D.space.md },
});

import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { PagedListState } from '#/core/usePagedList';
import type { IconName } from '#/ui/IconButton';
import { PagedList } from '#/ui/PagedList';
import { Pulse } from '#/ui/Pulse';
import type { CardShape } from './AdCard';
import { AdPlaceholders, CELL_EDGE, cellOf, ShimmerCard } from './AdPlaceholders';
import { NoAds } from './NoAds';
import type { ListingAd } from './records';

interface AdListProps {
  list: PagedListState<ListingAd>;
  /** Tiles stand two to a line. Another shape needs another `key`. */
  shape: CardShape;
  card: (ad: ListingAd) => ReactElement;
  emptyIcon?: IconName;
}

/** The results of any vertical, page after page. */
export function AdList({ list, shape, card, emptyIcon }: AdListProps) {
  const columns = shape === 'tile' ? 2 : 1;
  const cell = [cellOf(columns), columns === 1 && styles.whole];
  const coming = list.loadingMore && shape !== 'wide' ? Array<undefined>(2 * columns).fill(undefined) : [];
  return (
    <PagedList<ListingAd, ListingAd | undefined>
      list={list}
      data={[...list.rows, ...coming]}
      numColumns={columns}
      columnWrapperStyle={columns > 1 ? styles.line : undefined}
      keyExtractor={(ad, index) => ad?._id ?? String(index)}
      initialNumToRender={shape === 'wide' ? 3 : 5}
      maxToRenderPerBatch={4}
      keyboardDismissMode="on-drag"
      contentContainerStyle={styles.content}
      loading={<AdPlaceholders shape={shape} columns={columns} count={6} />}
      empty={<NoAds icon={emptyIcon} />}
      renderItem={({ item }) => (
        <View style={cell}>
          {item ? (
            card(item)
          ) : (
            <Pulse>
              <ShimmerCard shape={shape} />
            </Pulse>
          )}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: D.space.lg },
  line: { paddingHorizontal: CELL_EDGE },
  whole: { paddingHorizontal: D.space.lg },
});

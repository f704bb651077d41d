import { FlatList, type FlatListProps } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { RefreshControl } from '#/platform/RefreshControl';
import { layout } from './Card';

/** A list that the server sends whole, with pull to refresh. */
export function CardList<Item extends { _id: string }>({
  pull,
  ...list
}: FlatListProps<Item> & { pull: { refreshing: boolean; refresh: () => unknown } }) {
  return (
    <FlatList
      keyboardShouldPersistTaps="handled"
      keyExtractor={({ _id }) => _id}
      contentContainerStyle={layout.page}
      refreshControl={
        <RefreshControl refreshing={pull.refreshing} onRefresh={() => pull.refresh()} color={D.primary} />
      }
      {...list}
    />
  );
}

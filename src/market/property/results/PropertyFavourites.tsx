import { Screen } from '#/ui/Screen';
import { ResultList } from './ResultList';
import { fetchFavourites } from './savedApi';

export default function PropertyFavourites() {
  return (
    <Screen>
      <ResultList name={['favourites']} load={fetchFavourites} favourites emptyIcon="heart-outline" />
    </Screen>
  );
}

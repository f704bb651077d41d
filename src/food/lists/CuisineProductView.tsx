/*
 * Lists the restaurants of one cuisine, page by page, with a field to narrow them by name. The
 * typed text is both part of the name of the list and a parameter of the request, so the rows
 * follow it without a press.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { Screen } from '#/ui/Screen';
import { foodApi } from '../foodApi';
import { foodForm } from '../FoodColors';
import type { Restaurant } from '../records';
import { type Card, dotted, RestaurantRows, sampleTags, useRows } from './RestaurantRows';
import { SearchRow } from './SearchRow';

const cardOf = (restaurant: Restaurant): Card => ({
  restaurant,
  closed: restaurant.is_closed,
  lines: [sampleTags(), dotted('Free 3.9', '30 min', '1.9 km')],
  offers: ['50% off select items', 'Free delivery'],
});

export default function CuisineProductView({ route }: ScreenProps<'CuisineProductView'>) {
  const { cuisine_id } = route.params;
  const [name, setName] = useState('');
  // A change of the text gives another list, not more rows in the old one. The empty text is the
  // start, before any name is typed.
  const list = useRows(['cuisine', cuisine_id, name], (page, signal) =>
    foodApi.ofCuisine(cuisine_id, name, page, signal),
  );
  // The button asks again for the name as it stands. void marks the promise of the reload as left
  // alone on purpose.
  const search = (
    <SearchRow placeholder="Search restaurant name..." value={name} onChangeText={setName}>
      <Button compact title="Search" colors={foodForm} onPress={() => void list.reload()} />
    </SearchRow>
  );
  return (
    <Screen title="All restaurants" actions={<Ionicons name="search" size={22} color={D.text} />}>
      <RestaurantRows list={list} cardOf={cardOf} header={search} />
    </Screen>
  );
}

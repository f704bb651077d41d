/*
 * Shows the discounted restaurants around a place, narrowed by what is typed in the search field.
 * The typed text is state here and goes into both the list's name and each page request, while
 * `cardOf` turns the rows that come back into what `RestaurantRows` draws.
 */
import { useState } from 'react';
import type { Point } from '#/platform/MapView';
import { IconButton } from '#/ui/IconButton';
import { Screen } from '#/ui/Screen';
import { foodApi } from '../foodApi';
import type { Restaurant } from '../records';
import { type Card, dotted, RestaurantRows, sampleTags, useRows } from './RestaurantRows';
import { SearchRow } from './SearchRow';

/**
 * An offerpercent of 20 gives "20 % off any items"; 0 gives false, which the card skips.
 */
const cardOf = (restaurant: Restaurant): Card => ({
  restaurant,
  closed: !restaurant.is_open,
  lines: [sampleTags(), dotted(restaurant.distance_text, restaurant.delivery_time_text)],
  offers: [restaurant.offerpercent > 0 && `${restaurant.offerpercent} % off any items`],
});

export function Discounted({ place }: { place: Point }) {
  const [name, setName] = useState('');
  const list = useRows(['discounted', place, name], (page, signal) => foodApi.discounted(place, name, page, signal));
  return (
    <Screen title="All Restaurants" actions={<IconButton icon="search" label="Search" size={22} />}>
      <SearchRow placeholder="Search restaurants..." value={name} onChangeText={setName} />
      <RestaurantRows list={list} cardOf={cardOf} />
    </Screen>
  );
}

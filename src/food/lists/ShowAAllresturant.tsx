/*
 * Shows either the discounted restaurants or the nearby ones around the route's place, depending
 * on the route's `type`. The nearby list has its own card texts, with driving distance and
 * duration, and leaves out the opening line.
 */
import type { ScreenProps } from '#/core/navigation/route';
import { t } from '#/i18n/t';
import type { Point } from '#/platform/MapView';
import { Screen } from '#/ui/Screen';
import { foodApi } from '../foodApi';
import type { Restaurant } from '../records';
import { Discounted } from './Discounted';
import { type Card, RestaurantRows, useRows } from './RestaurantRows';

/**
 * Any `type` other than 'discount', a missing one included, leads to the nearby list.
 */
export default function ShowAAllresturant({ route: { params } }: ScreenProps<'ShowAAllresturant'>) {
  const place = { latitude: params.lat, longitude: params.long };
  return params.type === 'discount' ? <Discounted place={place} /> : <Nearby place={place} />;
}

/**
 * With "3 km" and "10 mins" the line reads "3 km  Duration : 10 mins" before translation; without
 * a duration it is the distance alone.
 */
function cardOf(restaurant: Restaurant): Card {
  const { driving_distance_text: distance, driving_duration_text: duration, offerpercent } = restaurant;
  return {
    restaurant,
    closed: !restaurant.is_open,
    lines: [duration ? `${t(distance)}  ${t('Duration : {{time}}', { time: t(duration) })}` : t(distance)],
    offers: [offerpercent > 0 && `${offerpercent}% OFF`],
  };
}

function Nearby({ place }: { place: Point }) {
  const list = useRows(['nearby', place], (page, signal) => foodApi.nearby(place, page, signal));
  return (
    <Screen title="">
      <RestaurantRows list={list} cardOf={cardOf} opening={false} />
    </Screen>
  );
}

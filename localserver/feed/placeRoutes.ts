/*
 * Answers a position with the label, city and country of the closest listed place, or with null
 * when even that one lies beyond NEAR.
 */
import { withInput } from '../core/input';
import type { Routes } from '../core/request';
import { distance, places, position } from './places';

/** How far the nearest known place may lie, in kilometres. */
const NEAR = 60;

export const routes: Routes = {
  'GET /apis/feed/places/reverse': withInput(position, ({ input }) => {
    // map makes a new array, so the sort leaves the shared list in its order.
    const [nearest] = places.map((place) => ({ ...place, far: distance(place, input) })).sort((a, b) => a.far - b.far);
    const { name, city, country, far } = nearest;
    return { place: far <= NEAR ? { label: `${name}, ${city}`, city, country } : null };
  }),
};

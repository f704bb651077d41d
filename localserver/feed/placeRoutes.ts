import { refuse, type Routes } from '../core/request';
import { distance, places } from './places';

/** How far the nearest known place may lie, in kilometres. */
const NEAR = 60;

export const routes: Routes = {
  'GET /apis/feed/places/reverse': ({ query }) => {
    const lat = Number(query.lat || NaN);
    const lng = Number(query.lng || NaN);
    if (!(Math.abs(lat) <= 90 && Math.abs(lng) <= 180)) refuse(400, 'That is no position');
    const [nearest] = places
      .map((place) => ({ ...place, far: distance(place, { lng, lat }) }))
      .sort((a, b) => a.far - b.far);
    const { name, city, country, far } = nearest;
    return { place: far <= NEAR ? { label: `${name}, ${city}`, city, country } : null };
  },
};

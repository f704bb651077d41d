/*
 * Answers place search, place details and reverse geocoding from one fixed list, made of the
 * districts here and the places of the feed. A search gives out a `place_id`, which the details
 * route turns into coordinates; geocoding goes the other way, from coordinates to the nearest
 * entry. Finding nothing is told in the `status` of a normal answer, and only input that fails its
 * schema is refused.
 */
import { distance, places as sights } from '../feed/places';
import { requiredText, text, withInput } from './input';
import type { OpenRoutes } from './request';

const EMIRATES = 'United Arab Emirates';

/**
 * Longitude comes before latitude in these rows. The fifth item is needed only outside the
 * Emirates.
 */
const districts = (
  [
    ['Business Bay', 'Dubai', 55.2731, 25.185],
    ['Jumeirah Lake Towers', 'Dubai', 55.1412, 25.0693],
    ['Jumeirah Village Circle', 'Dubai', 55.2094, 25.0602],
    ['Palm Jumeirah', 'Dubai', 55.139, 25.1124],
    ['Al Barsha', 'Dubai', 55.2034, 25.1107],
    ['Mirdif', 'Dubai', 55.4209, 25.2196],
    ['Al Reem Island', 'Abu Dhabi', 54.4066, 24.4988],
    ['Khalifa City', 'Abu Dhabi', 54.5752, 24.4201],
    ['Yas Island', 'Abu Dhabi', 54.6053, 24.4959],
    ['Al Majaz', 'Sharjah', 55.3847, 25.3239],
    ['Al Nahda', 'Sharjah', 55.3745, 25.2997],
    ['Muwaileh', 'Sharjah', 55.4526, 25.3106],
    ['Al Nuaimiya', 'Ajman', 55.4467, 25.3881],
    ['Al Salamah', 'Umm Al Quwain', 55.6006, 25.4961],
    ['Al Nakheel', 'Ras Al Khaimah', 55.9695, 25.7965],
    ['Al Faseel', 'Fujairah', 56.3497, 25.1446],
    ['Al Jimi', 'Al Ain', 55.7368, 24.2496],
    ['Al Olaya', 'Riyadh', 46.6853, 24.6959, 'Saudi Arabia'],
    ['Al Qurum', 'Muscat', 58.4757, 23.6146, 'Oman'],
  ] as const
).map(([name, city, lng, lat, country = EMIRATES]) => ({ name, city, country, lng, lat }));

/**
 * Ids are positions: the 19 districts take `place-0` to `place-18`, so a row added among them
 * shifts every id after it.
 */
const places = [...districts, ...sights].map((place, index) => ({
  ...place,
  place_id: `place-${index}`,
  description: `${place.name} - ${place.city} - ${place.country}`,
}));

/** Further from every known place than this, in kilometres, there is only sea or sand. */
const NEAR = 60;

const listed = (field: string, rows: unknown[]) => ({ status: rows.length ? 'OK' : 'ZERO_RESULTS', [field]: rows });

/** Stands in for the map provider's web services, in their own words. */
export const openRoutes: OpenRoutes = {
  'GET /maps/api/place/autocomplete/json': withInput({ input: requiredText(), components: text() }, ({ input }) => {
    // Each word must begin a word of the description, so "bus bay" finds Business Bay but "ness"
    // doesn't. The empty word that a trailing comma leaves matches everything.
    const words = input.input.toLowerCase().split(/[\s,-]+/);
    const found = places
      .filter(({ country }) => input.components !== 'country:ae' || country === EMIRATES)
      .filter(({ description }) => words.every((word) => ` ${description.toLowerCase()}`.includes(` ${word}`)));
    return listed(
      'predictions',
      found.slice(0, 5).map(({ place_id, description }) => ({ place_id, description })),
    );
  }),

  'GET /maps/api/place/details/json': withInput({ place_id: requiredText() }, ({ input }) => {
    const place = places.find(({ place_id }) => place_id === input.place_id);
    if (!place) return { status: 'NOT_FOUND' };
    return { status: 'OK', result: { geometry: { location: { lat: place.lat, lng: place.lng } } } };
  }),

  'GET /maps/api/geocode/json': withInput({ latlng: requiredText() }, ({ input }) => {
    const [lat, lng] = input.latlng.split(',').map(Number);
    // The sum is NaN when either half is missing or not a number, so one test covers both.
    if (!Number.isFinite(lat + lng)) return { status: 'INVALID_REQUEST' };
    const far = (place: (typeof places)[number]) => distance(place, { lat, lng });
    const nearest = places.reduce((best, place) => (far(place) < far(best) ? place : best));
    // House and street change every few steps, so that moving the pin shows.
    const [house, street] = [lng * 4000, lat * 1000].map((steps) => (Math.abs(Math.round(steps)) % 48) + 1);
    const addresses = [
      `${house} Street ${street} - ${nearest.description}`,
      nearest.description,
      `${nearest.city} - ${nearest.country}`,
    ];
    return listed('results', far(nearest) > NEAR ? [] : addresses.map((address) => ({ formatted_address: address })));
  }),
};

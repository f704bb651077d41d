/*
 * Holds the fixed list of places, the query fields of a position and the great-circle distance
 * between two points. A row of the list gives longitude before latitude, and swapping the two
 * would move a place without a type error.
 */
import { numberText } from '../core/input';
import type { Place } from './model';

const country = 'United Arab Emirates';

/** Places that people check in at. */
export const places: Required<Place>[] = (
  [
    ['Dubai Creek', 'Dubai', 55.3095, 25.2631],
    ['Downtown Dubai', 'Dubai', 55.2744, 25.1972],
    ['Dubai Marina', 'Dubai', 55.1403, 25.0805],
    ['Jumeirah Beach', 'Dubai', 55.2033, 25.1412],
    ['Al Qudra Lakes', 'Dubai', 55.3742, 24.8372],
    ['Al Quoz Studios', 'Dubai', 55.2278, 25.1421],
    ['Al Karama', 'Dubai', 55.3048, 25.2455],
    ['Deira', 'Dubai', 55.3273, 25.2711],
    ['Corniche', 'Abu Dhabi', 54.3452, 24.4749],
    ['Eastern Mangroves', 'Abu Dhabi', 54.4408, 24.448],
    ['Grand Mosque', 'Abu Dhabi', 54.475, 24.4128],
    ['Liwa Oasis', 'Liwa', 53.77, 23.13],
    ['Al Ain Oasis', 'Al Ain', 55.765, 24.217],
    ['Hatta Dam', 'Hatta', 56.119, 24.787],
    ['Jebel Jais', 'Ras Al Khaimah', 56.13, 25.94],
    ['Al Aqah Beach', 'Fujairah', 56.364, 25.492],
    ['Al Noor Island', 'Sharjah', 55.384, 25.334],
    ['Sharjah Stadium', 'Sharjah', 55.421, 25.321],
    ['Ajman Corniche', 'Ajman', 55.434, 25.418],
  ] as const
).map(([name, city, lng, lat]) => ({ name, city, country, lng, lat }));

/** A point of the earth in a query. */
export const position = {
  lng: numberText(-180, 180, 'That is no position'),
  lat: numberText(-90, 90, 'That is no position'),
};

/** The way between two points of the earth, in kilometres. */
export function distance(a: { lng: number; lat: number }, b: { lng: number; lat: number }) {
  const rad = Math.PI / 180;
  // The haversine of the angle between the points: 0 for the same point, 1 for opposite ones.
  const part =
    Math.sin(((b.lat - a.lat) * rad) / 2) ** 2 +
    Math.cos(a.lat * rad) * Math.cos(b.lat * rad) * Math.sin(((b.lng - a.lng) * rad) / 2) ** 2;
  // The factor is the earth's diameter, so the usual doubling of the arcsine is already in it. One
  // degree of latitude gives a part of about 0.0000762, an arcsine of 0.00873 and so 111 km.
  return 12_742 * Math.asin(Math.sqrt(part));
}

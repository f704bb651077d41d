/*
 * Names the place nearest to a position, from a small fixed table, or answers null when none is
 * near enough.
 */
import { refuse, type Routes } from './call';

const UAE = 'United Arab Emirates';
const places: [label: string, city: string, country: string, lat: number, lng: number][] = [
  ['Dubai Marina', 'Dubai', UAE, 25.08, 55.14],
  ['Downtown Dubai', 'Dubai', UAE, 25.197, 55.274],
  ['Deira', 'Dubai', UAE, 25.271, 55.309],
  ['Al Barsha', 'Dubai', UAE, 25.107, 55.2],
  ['Al Majaz', 'Sharjah', UAE, 25.324, 55.385],
  ['Ajman Corniche', 'Ajman', UAE, 25.411, 55.435],
  ['Umm Al Quwain', 'Umm Al Quwain', UAE, 25.565, 55.555],
  ['Al Nakheel', 'Ras Al Khaimah', UAE, 25.789, 55.975],
  ['Fujairah City', 'Fujairah', UAE, 25.123, 56.33],
  ['Abu Dhabi Corniche', 'Abu Dhabi', UAE, 24.472, 54.34],
  ['Yas Island', 'Abu Dhabi', UAE, 24.488, 54.607],
  ['Al Jimi', 'Al Ain', UAE, 24.243, 55.738],
  ['Muscat', 'Muscat', 'Oman', 23.588, 58.383],
  ['Doha', 'Doha', 'Qatar', 25.286, 51.533],
  ['Riyadh', 'Riyadh', 'Saudi Arabia', 24.714, 46.675],
  ['Mumbai', 'Mumbai', 'India', 19.076, 72.878],
  ['London', 'London', 'United Kingdom', 51.507, -0.128],
];
/** In degrees: about a hundred kilometres. */
const NEAR = 1;

export const routes: Routes = {
  'GET /apis/feed/places/reverse': ({ query }) => {
    // A missing or empty value becomes NaN, because Number would turn an empty one into 0, a valid
    // position. The text 0 still counts as zero.
    const lat = Number(query.lat || NaN);
    const lng = Number(query.lng || NaN);
    // Written as a negation so that NaN, which fails both comparisons, is refused too.
    if (!(Math.abs(lat) <= 90 && Math.abs(lng) <= 180)) refuse(400, 'That is no position');
    // Degrees of longitude shrink away from the equator: at latitude 25 one counts as about 0.91
    // of a degree of latitude.
    const far = ([, , , placeLat, placeLng]: (typeof places)[number]) => Math.hypot(placeLat - lat, (placeLng - lng) * Math.cos(lat * Math.PI / 180));
    // Sorts a copy, so the shared table keeps its order.
    const nearest = places.toSorted((a, b) => far(a) - far(b))[0];
    const [label, city, country] = nearest;
    // Muscat becomes Muscat, Oman, while Deira becomes Deira, Dubai.
    return { place: far(nearest) <= NEAR ? { label: label === city ? `${city}, ${country}` : `${label}, ${city}`, city, country } : null };
  },
};

import { text, withInput } from '../core/input';
import { type OpenRoutes, pageOf, type Routes } from '../core/request';
import { places } from '../feed/places';
import { feedOf } from '../feed/posts';
import { tracks } from '../reels/music';
import { matching } from '../reels/searching';

const MOST_PLACES = 6;

export const openRoutes: OpenRoutes = {
  'GET /apis/musics/getMusic': withInput({ search: text() }, ({ input, query }) => {
    const found = input.search
      ? matching(tracks, input.search, (track) => `${track.musicname} ${track.artist}`)
      : tracks;
    const { rows, totalPages } = pageOf(found, query);
    return { users: rows, totalPages };
  }),
};

export const routes: Routes = {
  'GET /apis/feed/places/autocomplete': withInput({ q: text() }, ({ world, me, input }) => {
    // Only posts that the caller may see are counted.
    const posted = feedOf(world, me).map(({ place, location }) => (place ? `${place.name}, ${place.city}` : location));
    const rows = places.map(({ name, city }) => {
      const label = `${name}, ${city}`;
      const posts = posted.filter((one) => one === label).length;
      return { placeId: label, name, label, source: posts ? 'plendi' : 'geocoder', posts };
    });
    return { rows: input.q ? matching(rows, input.q, (row) => row.label).slice(0, MOST_PLACES) : [] };
  }),
};

import { seedId } from '../core/people';
import type { Picture } from '../core/pictures';
import { refuse } from '../core/request';

type Row = [musicname: string, artist: string, type: string, cover: Picture];

const written: Row[] = [
  ['Desert Evening', 'Khalid Al Nuaimi', 'Oud', 'dunes-rose'],
  ['Slow Friday', 'Amina Okafor', 'Chill', 'vinyl'],
  ['Marina Lights', 'Amina Okafor', 'Electronic', 'marina'],
];

const loops: Row[] = [
  ['Karak at Midnight', 'The Creek Band', 'Chill', 'karak'],
  ['First Rain', 'Salma Darwish', 'Piano', 'rain-window'],
  ['Dhow Song', 'Khalid Al Nuaimi', 'Oud', 'dhow'],
  ['Skyline Run', 'Neon Falcon', 'Electronic', 'skyline-night'],
  ['Eid Morning', 'The Creek Band', 'Pop', 'eid'],
  ['Old Tape', 'The Creek Band', 'Chill', 'books'],
  ['Hatta Trail', 'Ravi Menon', 'Pop', 'hatta'],
  ['Lanterns over the Old Souk on a Winter Night', 'The Al Fahidi Courtyard Ensemble and Friends', 'Oud', 'lanterns'],
  ['Reef', 'Neon Falcon', 'Chill', 'reef'],
  ['Paper Moon', 'Salma Darwish', 'Piano', 'moon'],
  ['Last Summer', 'Ravi Menon', 'Pop', 'beach'],
  ['Fireworks', 'Neon Falcon', 'Electronic', 'fireworks'],
  ['Camel Walk', '', 'Oud', 'camels'],
  ['Rain on the Corniche', 'Amina Okafor', 'Chill', 'corniche'],
  ['Birthday Bounce', 'Ravi Menon', 'Pop', 'party'],
  ['Mangrove Tide', 'Salma Darwish', 'Piano', 'mangroves'],
  ['Extra Time', 'Neon Falcon', 'Electronic', 'stadium'],
  ['Rose Water', 'Khalid Al Nuaimi', 'Oud', 'roses'],
  ['Balloon Ride', 'The Creek Band', 'Pop', 'balloons'],
  ['Morning Fog', 'Amina Okafor', 'Chill', 'skyline-fog'],
  ['Palm Shade', 'Salma Darwish', 'Piano', 'palms'],
];

/** Its file is gone. */
export const LOST_TRACK = 'Old Tape';
/** No longer offered. */
export const INACTIVE_TRACK = 'Last Summer';

/** The music library. `tools/make-media.ts` plays the files. */
export const tracks = [...written, ...loops].map(([musicname, artist, type, cover], index) => ({
  _id: seedId(0x72, index + 1),
  musicname,
  artist,
  type,
  image: `/uploads/posts/${cover}.jpg`,
  musicfile: `/uploads/music/${musicname === LOST_TRACK ? 'missing' : musicname.toLowerCase().split(' ', 3).join('-')}.m4a`,
  duration: index < written.length ? 16 : 8,
  status: musicname === INACTIVE_TRACK ? 'Inactive' : 'Active',
}));

/** A story is published with a track's id, and read back with all that its viewer needs to play it. */
export function storyMusic(trackId: string, startAt = 0) {
  const track =
    tracks.find(({ _id, status }) => _id === trackId && status === 'Active') ??
    refuse(404, 'This music is no longer available');
  return { id: track._id, url: track.musicfile, title: track.musicname, artist: track.artist, volume: 1, startAt };
}

import { seedId } from '../core/people';
import { refuse } from '../core/request';

/** The music library. `tools/make-media.ts` plays the files. */
export const tracks = [
  { file: 'desert-evening', musicname: 'Desert Evening', artist: 'Khalid Al Nuaimi' },
  { file: 'slow-friday', musicname: 'Slow Friday', artist: 'Amina Okafor' },
  { file: 'marina-lights', musicname: 'Marina Lights', artist: 'Amina Okafor' },
].map(({ file, ...track }, index) => ({
  _id: seedId(0x72, index + 1),
  ...track,
  musicfile: `/uploads/music/${file}.m4a`,
  duration: 16,
}));

/** A story is published with a track's id, and read back with all that its viewer needs to play it. */
export function storyMusic(trackId: string, startAt = 0) {
  const track = tracks.find(({ _id }) => _id === trackId) ?? refuse(404, 'This music is no longer available');
  return { id: track._id, url: track.musicfile, title: track.musicname, artist: track.artist, volume: 1, startAt };
}

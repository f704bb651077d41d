import * as v from 'valibot';
import { MUSIC_URL } from '#/core/config';
import { id, number, text } from '#/core/net/schemas';

export const MusicTrack = v.object({
  _id: id,
  musicname: text,
  artist: text,
  /** Seconds. */
  duration: number,
  musicfile: text,
  status: text,
  type: text,
  image: text,
});
export type MusicTrack = v.InferOutput<typeof MusicTrack>;

/** Where a track is played from. */
export const trackAddress = ({ musicfile }: Pick<MusicTrack, 'musicfile'>) =>
  /^https?:/i.test(musicfile) ? musicfile : MUSIC_URL + musicfile;

export const trackLabel = ({ musicname, artist }: MusicTrack) => (artist ? `${musicname} · ${artist}` : musicname);

/** By characters: half an emoji would show as a box. */
export function cutName(name: string, longest: number) {
  const letters = [...name];
  return letters.length > longest ? `${letters.slice(0, longest).join('')}...` : name;
}

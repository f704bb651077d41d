import { LIVE_HOST_UID } from '../room/records';

const MOST_TILES = 5;

/** Of those who send, in the order they came: who fills the screen, who gets a tile, and whether one is left. */
export function arrangePictures(members: number[]) {
  const main = members.includes(LIVE_HOST_UID) ? LIVE_HOST_UID : members.at(0);
  const cohosts = members.filter((uid) => uid !== main);
  return { main, cohosts: cohosts.slice(0, MOST_TILES), seatFree: cohosts.length < MOST_TILES };
}

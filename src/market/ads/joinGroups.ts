import type { ListingAd } from './records';

interface Group<Ad> {
  _id: string;
  properties: Ad[];
}

/** Each id once, at its first place; `newer` makes one of two. */
function byId<Row extends { _id: string }>(rows: Row[], newer: (held: Row, next: Row) => Row) {
  const all = new Map<string, Row>();
  for (const row of rows) {
    const held = all.get(row._id);
    all.set(row._id, held ? newer(held, row) : row);
  }
  return [...all.values()];
}

/** A group that comes again keeps its place and gains the new ads; an ad that comes again is replaced where it stands. */
export const joinGroups = <Row extends Group<Pick<ListingAd, '_id'>>>(held: Row[], more: Row[]) =>
  byId([...held, ...more], (group, again) => ({
    ...group,
    properties: byId([...group.properties, ...again.properties], (_, ad) => ad),
  }));

import { useEffect, useState } from 'react';
import { type Broadcast, createBroadcast } from './broadcast';

/** By route. Kept here because a tree that is rebuilt for another language or appearance must not end a live. */
const held = new Map<string, { broadcast: Broadcast; close: () => void; screens: number }>();

function hold(key: string, broadcast: Broadcast) {
  const mine = held.get(key) ?? { broadcast, close: broadcast.open(), screens: 0 };
  held.set(key, mine);
  mine.screens += 1;
  return () => {
    mine.screens -= 1;
    // By then a rebuilt tree has put the screen back.
    setTimeout(() => {
      if (!mine.screens && held.delete(key)) mine.close();
    });
  };
}

/** Runs the broadcast of a host's screen for as long as its route is open. It sends only while that is seen. */
export function useBroadcast(routeKey: string, seen: boolean) {
  const [broadcast] = useState(() => held.get(routeKey)?.broadcast ?? createBroadcast());
  useEffect(() => hold(routeKey, broadcast), [routeKey, broadcast]);
  useEffect(() => broadcast.cover(!seen), [broadcast, seen]);
  return broadcast;
}

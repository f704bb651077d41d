import { useState } from 'react';
import type { ListingAd } from '../records';
import { type Entries, entriesOf } from './entries';

export function useEntries(ad?: ListingAd, start?: Partial<Entries>) {
  const [entries, setEntries] = useState(() => ({ ...entriesOf(ad, new Date()), ...start }));
  return { entries, change: (changed: Partial<Entries>) => setEntries((now) => ({ ...now, ...changed })) };
}

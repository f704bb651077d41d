import { useState } from 'react';
import type { ListingAd } from '../records';
import { type Entries, entriesOf } from './entries';

/** A form over the ad that is edited, if any; `typed` are the answers that it opens with in place of the ad's. */
export function useEntries(ad?: ListingAd, typed: Partial<Entries> = {}) {
  const [stored] = useState(() => entriesOf(ad, new Date()));
  const [edits, setEdits] = useState(typed);
  return {
    entries: { ...stored, ...edits },
    edits,
    change: (changed: Partial<Entries>) => setEdits((now) => ({ ...now, ...changed })),
  };
}

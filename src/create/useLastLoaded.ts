import { useState } from 'react';

/** The rows of the last search that was answered: they stay while the next one loads, and when it fails. */
export function useLastLoaded<Row>(rows: Row[] | undefined) {
  const [last, setLast] = useState(rows);
  if (rows && rows !== last) setLast(rows);
  return rows ?? last ?? [];
}

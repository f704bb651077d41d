import { useState } from 'react';

const without = <Values extends object>(edits: Partial<Values>, known: Partial<Values>) =>
  Object.fromEntries(
    Object.entries(edits).filter(([field, value]) => value !== known[field as keyof Values]),
  ) as Partial<Values>;

/** A form over what the server has saved: a reload shows only in the fields that weren't edited since `reset`. */
export function useEdits<Values extends object>(saved: Values) {
  const [edits, setEdits] = useState<Partial<Values>>({});
  return {
    values: { ...saved, ...edits },
    edits,
    /** A slip that is taken back is no edit. */
    edit: (changed: Partial<Values>) => setEdits((now) => without({ ...now, ...changed }, saved)),
    /** For after a save: what was typed on meanwhile stays. */
    reset: () => setEdits((now) => without(now, edits)),
  };
}

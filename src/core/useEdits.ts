import { useState } from 'react';

const without = <Values extends object>(edits: Partial<Values>, known: Partial<Values>) =>
  Object.fromEntries(
    Object.entries(edits).filter(([field, value]) => value !== known[field as keyof Values]),
  ) as Partial<Values>;

/** A form over what the server has saved: a reload shows only in the fields that weren't edited since `reset`. */
export function useEdits<Values extends object>(saved: Values) {
  const [typed, setTyped] = useState<Partial<Values>>({});
  return {
    values: { ...saved, ...typed },
    /** What says something new: a slip that was taken back is no edit. */
    edits: without(typed, saved),
    edit: (changed: Partial<Values>) => setTyped((now) => ({ ...now, ...changed })),
    /** For after a save: what was typed on meanwhile stays. */
    reset: () => setTyped((now) => without(now, typed)),
  };
}

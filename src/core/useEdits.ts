import { useState } from 'react';

/** A form over what the server has saved: a reload shows only in the fields that weren't edited since `reset`. */
export function useEdits<Values extends object>(saved: Values) {
  const [edits, setEdits] = useState<Partial<Values>>({});
  return {
    values: { ...saved, ...edits },
    edits,
    edit: (changed: Partial<Values>) => setEdits((now) => ({ ...now, ...changed })),
    /** For after a save: what was typed on meanwhile stays. */
    reset: () =>
      setEdits((now) => {
        const typedOn = Object.entries(now).filter(([field, value]) => value !== edits[field as keyof Values]);
        return Object.fromEntries(typedOn) as Partial<Values>;
      }),
  };
}

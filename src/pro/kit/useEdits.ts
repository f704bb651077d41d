import { useState } from 'react';

/** A form over what the server has saved: a reload shows only in the fields that weren't edited since `reset`. */
export function useEdits<Values extends object>(saved: Values) {
  const [edits, setEdits] = useState<Partial<Values>>({});
  return {
    values: { ...saved, ...edits },
    edit: (changed: Partial<Values>) => setEdits((now) => ({ ...now, ...changed })),
    reset: () => setEdits({}),
  };
}

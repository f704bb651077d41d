import { useState } from 'react';

const without = <Values extends object>(edits: Partial<Values>, known: Partial<Values>) =>
  Object.fromEntries(
    Object.entries(edits).filter(([field, value]) => value !== known[field as keyof Values]),
  ) as Partial<Values>;

const fieldsOf = <Values extends object>(values: Values, like: Partial<Values>) =>
  Object.fromEntries(Object.keys(like).map((field) => [field, values[field as keyof Values]])) as Partial<Values>;

/** A form over what the server has saved: a reload shows only in the fields that weren't edited since `reset`. */
export function useEdits<Values extends object>(saved: Values) {
  /** With what was saved when each field was typed in: a slip that is taken back is no edit. */
  const [{ typed, over }, setTyped] = useState<Record<'typed' | 'over', Partial<Values>>>({ typed: {}, over: {} });
  const edits = without(typed, over);
  return {
    values: { ...saved, ...edits },
    edits,
    edit: (changed: Partial<Values>) =>
      setTyped((now) => ({
        typed: { ...now.typed, ...changed },
        over: { ...now.over, ...fieldsOf(saved, changed) },
      })),
    /** For after a save: what was typed on meanwhile stays, also where it is the former value. */
    reset: () => setTyped((now) => ({ typed: without(now.typed, edits), over: { ...now.over, ...edits } })),
  };
}

import * as v from 'valibot';
import { logFailure } from './errors';

// The fields that records are made of. One that is missing, `null` or of another kind never fails its record: only `id` does.

export const id = v.pipe(v.string(), v.nonEmpty());

/** What can't be read counts as missing. */
export const maybe = <Schema extends v.GenericSchema>(schema: Schema) => v.fallback(v.optional(schema), undefined);

export const text = v.fallback(v.string(), '');
export const maybeText = maybe(v.string());
/** What was typed as digits may come back as a number. It is always a text here, empty when there is none. */
export const typed = v.fallback(v.pipe(v.union([v.string(), v.number()]), v.transform(String)), '');

/** Without it a record can't be read. Forms store numbers as they were typed: "800" is 800. */
export const numeric = v.pipe(
  v.union([v.number(), v.pipe(v.string(), v.trim(), v.nonEmpty(), v.transform(Number))]),
  v.finite(),
);
export const number = v.fallback(numeric, 0);
export const maybeNumber = maybe(numeric);

export const flag = v.fallback(v.boolean(), false);

/** Fields that may be missing as a whole: each then counts as missing by itself. */
export function group<Entries extends v.ObjectEntries>(entries: Entries) {
  const fields = v.object(entries);
  return v.fallback(fields, () => v.parse(fields, {}));
}

/** Reads a list of an answer; a row that can't be read is left out, and no list at all is an empty one. */
export const rowsOf = <Row extends v.GenericSchema>(row: Row) =>
  v.pipe(
    v.fallback(v.array(v.unknown()), []),
    v.transform((rows) =>
      rows.flatMap((one): v.InferOutput<Row>[] => {
        const read = v.safeParse(row, one);
        if (read.success) return [read.output];
        logFailure('A row was left out for want of', new Error(v.getDotPath(read.issues[0]) ?? 'everything'));
        return [];
      }),
    ),
  );

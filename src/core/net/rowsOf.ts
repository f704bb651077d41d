import * as v from 'valibot';
import { logFailure } from './errors';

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

import { measureElements } from './bench/elements';
import { measureSizes } from './bench/sizes';

/** One line: what was measured, against the plain thing in the same run, and what it should stay under. */
export interface Row {
  what: string;
  value: string;
  /** How many times the plain thing. */
  times?: number;
  aim?: string;
}

const rows: Row[] = [...(await measureElements()), ...(await measureSizes())];
console.table(rows.map(({ what, value, times, aim }) => ({ what, value, 'times plain': times === undefined ? '' : times.toFixed(2), aim: aim ?? '' })));
process.exit();

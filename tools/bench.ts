import { measureChat } from './bench/chat';
import { measureElements } from './bench/elements';
import { measureFood } from './bench/food';
import { measureGroups } from './bench/groups';
import { measureLive } from './bench/live';
import { measureLooks } from './bench/looks';
import { measureJobs } from './bench/jobs';
import { measureMarket } from './bench/market';
import { measurePhone } from './bench/phone';
import { measurePro } from './bench/pro';
import { measureReels } from './bench/reels';
import { measureShop } from './bench/shop';
import { measureSizes } from './bench/sizes';
import { measureStory } from './bench/story';
import { measureTimeline } from './bench/timeline';
import { measureWall } from './bench/wall';

/** One line: what was measured, against the plain thing in the same run, and what it should stay under. */
export interface Row {
  what: string;
  value: string;
  /** How many times the plain thing. */
  times?: number;
  aim?: string;
}

// `npm run bench -- timeline` measures that alone.
const measures: Record<string, () => Promise<Row[]>> = {
  chat: measureChat,
  elements: measureElements,
  food: measureFood,
  groups: measureGroups,
  live: measureLive,
  looks: measureLooks,
  jobs: measureJobs,
  market: measureMarket,
  phone: measurePhone,
  pro: measurePro,
  reels: measureReels,
  shop: measureShop,
  sizes: measureSizes,
  story: measureStory,
  timeline: measureTimeline,
  wall: measureWall,
};
const [only] = process.argv.slice(2);
const rows: Row[] = [];
for (const measure of only ? [measures[only]] : Object.values(measures)) rows.push(...(await measure()));
console.table(
  rows.map(({ what, value, times, aim }) => ({
    what,
    value,
    'times plain': times === undefined ? '' : times.toFixed(2),
    aim: aim ?? '',
  })),
);
process.exit();

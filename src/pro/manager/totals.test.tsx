import { expect, test } from 'vitest';
import { statsOf, totalsOf } from './totals';

const none = { spendMinor: 0, impressions: 0, reach: 0, clicks: 0, videoStarts: 0, videoCompletes: 0 };

test.each([
  [[], { CTR: '0%', CPM: 'AED 0.00', frequency: '—', 'video completion': '—' }],
  [
    [
      { clicks: 3, impressions: 150 },
      { impressions: 50, reach: 80 },
    ],
    { CTR: '1.5%', frequency: '2.50' },
  ],
  [
    [{ spendMinor: 3, impressions: 8, videoStarts: 3, videoCompletes: 2 }],
    { CPM: 'AED 3.75', 'video completion': '66.67%' },
  ],
])('the insights of %j', (campaigns, shown) => {
  const stats = statsOf(totalsOf(campaigns.map((metrics) => ({ metrics: { ...none, ...metrics } }))), 'AED');
  expect(Object.fromEntries(stats.map(([value, label]) => [label, value]))).toMatchObject(shown);
});

import { expect, test } from 'vitest';
import { costOf, twoDecimals } from './amounts';

test.each([
  [10, 2, 'AED', '8.40', 'AED'],
  [10, 0.5, 'aed', '9.98', 'AED'],
  [4.1, 0, '', '4.31', 'USD'],
  [0.3, 0.1 + 0.2, 'AED', '0.00', 'AED'],
])('%d less %d in "%s" comes to %s %s', (price, discount, currency, ...total) => {
  const cost = costOf({ price, discount, currency });
  expect([twoDecimals(cost.total), cost.currency]).toEqual(total);
});

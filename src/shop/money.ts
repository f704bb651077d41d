import { currency } from '#/core/config';

/** To the fils, a half going up. A float may hold 10.125 as 10.12499…, so that noise goes first. */
export const roundToFils = (amount: number) => Math.round(Number((amount * 100).toFixed(6))) / 100;

export const twoDecimals = (amount: number) => roundToFils(amount).toFixed(2);

/** "AED 12.50", for sums. */
export const money = (amount: number) => `${currency} ${twoDecimals(amount)}`;

/** "AED 12.5", for unit prices. */
export const plainMoney = (amount: number) => `${currency} ${roundToFils(amount)}`;

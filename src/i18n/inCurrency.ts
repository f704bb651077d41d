import { currency } from '#/core/config';
import { leftToRight } from './leftToRight';
import { t } from './t';

/** "AED 25.00", which each language writes in its own way. Other currencies keep their code. */
export const inCurrency = (amount: string, code?: string | null) =>
  !code || code === currency ? t('AED {{n}}', { n: amount }) : leftToRight(`${code} ${amount}`);

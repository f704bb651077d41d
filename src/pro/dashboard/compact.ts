import { compact as short } from '#/core/compact';

/** Here millions always keep their decimal: 12.5M. */
export const compact = (count: number) => (count >= 1e6 ? `${(count / 1e6).toFixed(1)}M` : short(count));

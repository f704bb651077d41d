/** 999, 1.5K, 12K, 2.5M. */
export function compact(count: number) {
  if (count >= 1e6) return `${(count / 1e6).toFixed(1)}M`;
  if (count >= 10_000) return `${Math.round(count / 1000)}K`;
  return count >= 1000 ? `${(count / 1000).toFixed(1)}K` : String(count);
}

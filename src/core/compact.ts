/** 999, 1.5K, 12K, 2.5M, 12M. */
export function compact(count: number) {
  const [size, letter] = count >= 1e6 ? [1e6, 'M'] : [1e3, 'K'];
  return count < 1e3 ? String(Math.floor(count)) : (count / size).toFixed(count < size * 10 ? 1 : 0) + letter;
}

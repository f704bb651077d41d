/** A length in seconds as "1:00" or "62:05". */
export function clock(duration: number) {
  const seconds = Math.max(0, Math.round(duration) || 0);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

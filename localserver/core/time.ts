export const MINUTE = 60_000;
export const minutes = (count: number) => count * MINUTE;

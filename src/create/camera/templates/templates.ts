import { TEMPLATE_VIDEOS } from '#/core/config';

export interface ReelTemplate {
  id: string;
  url: string;
  /** How many photos it takes. */
  clip: number;
  /** Seconds for each of them. */
  durations: number[];
}

export const templates: ReelTemplate[] = [
  [10, 10.3],
  [5, 5, 5],
  [3.2, 3.7, 3.7, 3.6],
  [5, 5, 5, 5, 5],
].map((durations, index) => ({
  id: String(index + 1),
  url: TEMPLATE_VIDEOS[index],
  clip: durations.length,
  durations,
}));

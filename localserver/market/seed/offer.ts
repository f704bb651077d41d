import type { Picture, Ware } from '../../core/pictures';
import type { Area } from './areas';

/** What the seed tells of one ad. `fields` are laid over those that every ad gets; `undefined` takes one away. */
export interface Offer {
  title: string;
  category: string;
  sub: string;
  area: Area;
  price: number;
  pictures: (Ware | Picture)[];
  fields: Record<string, unknown>;
}

export const NO_NUMBERS = { phoneNo: undefined, whatsapp: undefined };

/** Laid over a seeded ad: it is the demo user's. */
export const MINE = { seller: 0 };

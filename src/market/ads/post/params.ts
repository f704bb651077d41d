import type { UserLocation } from '#/core/permissions/location';
import type { ListingAd } from '../records';

export interface FirstStepParams {
  /** The draft to go on with. */
  item?: ListingAd;
  /** Where the phone is, for a new property ad. */
  location?: UserLocation | null;
}

export interface SecondStepParams {
  id: string;
  /** The ad as the first step received it; a new one has none. */
  itemdetails?: ListingAd;
  userid: string;
}

export interface PaymentParams {
  /** The ad's. */
  id: string;
  /** Stands under the title. */
  type: string;
  userid?: string;
}

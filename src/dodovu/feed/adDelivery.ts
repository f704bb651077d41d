/** An ad that the server chose for one place. */
export interface DeliveredAd {
  deliveryId?: string;
  _id?: string;
  slot?: number;
  hostContentId?: string | null;
  creativeType?: string;
  skipMode?: string;
  media?: (string | { url?: string; uri?: string })[];
  thumbnail?: string | null;
  advertiser?: { _id?: string; name?: string; image?: string | null; verifiedBadge?: boolean };
  headline?: string;
  primaryText?: string;
  description?: string;
  cta?: { type?: string; destinationType?: string; destinationValue?: string };
  whyThisAd?: string;
}

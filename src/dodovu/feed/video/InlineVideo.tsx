import type { DeliveredAd } from '../adDelivery';
import type { PostMedia } from '../records';

export interface InlineVideoProps {
  media: PostMedia;
  visible?: boolean;
  inStreamAd?: DeliveredAd | null;
  onAdFinished?: (ad: DeliveredAd) => void;
}

/** The video of a post, played where it stands. */
export const InlineVideo = (_props: InlineVideoProps) => null;

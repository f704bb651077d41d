import type { DodovuPost } from './records';

interface ShareModalProps {
  visible: boolean;
  onClose: () => void;
  data: DodovuPost;
  /** The viewer's id. */
  userid?: string;
  reelId?: string;
  onShared?: (result: { repost: { _id: string }; shares?: number }) => void;
}

/** The ways to pass on a post or reel. */
export const ShareModal = (_props: ShareModalProps) => null;

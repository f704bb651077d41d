import type { PostSectionProps } from './PostSection';
import type { DodovuPost } from './records';

interface ShareContentinPostProps {
  sharedata: DodovuPost['sharepost'];
  /** What media paths are resolved against. */
  base: string;
  navigation?: PostSectionProps['navigation'];
}

/** The post that another post passes on. */
export const ShareContentinPost = (_props: ShareContentinPostProps) => null;

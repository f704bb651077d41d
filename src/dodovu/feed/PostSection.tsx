import type { NavigationProp } from '@react-navigation/native';
import type { PostReactions } from '#/core/session/interactions';
import type { DeliveredAd } from './adDelivery';
import type { DodovuPost } from './records';

export interface GroupOfPost {
  visibility?: string;
  actions?: { label: string; icon: string; danger?: boolean; onPress: () => void }[];
}

export interface PostSectionProps {
  post: DodovuPost;
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'navigate'>;
  /** The viewer. */
  userid?: string;
  onReactionChange?: (postId: string, reactions: PostReactions) => void;
  onPostDeleted?: (postId: string) => void;
  openComments?: boolean;
  /** Given by the feed of a group. */
  group?: GroupOfPost;
  /** On screen. */
  visible?: boolean;
  inStreamAd?: DeliveredAd | null;
  onAdFinished?: (ad: DeliveredAd) => void;
}

/** One post, wherever posts are listed. */
export default function PostSection(_props: PostSectionProps) {
  return null;
}

import PostSection, { type PostSectionProps } from './PostSection';
import { type PostsOnScreen, useIsPostOnScreen } from './postsOnScreen';

/** A post in a list: its video stops when it leaves the screen. */
export function ListedPost({ onScreen, ...card }: PostSectionProps & { onScreen: PostsOnScreen }) {
  return <PostSection {...card} visible={useIsPostOnScreen(onScreen, card.post._id)} />;
}

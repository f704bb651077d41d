import { CommentsSheet } from './comments/CommentsSheet';
import type { PostComment } from './comments/records';

interface PostModalComentsProps {
  visible: boolean;
  onClose: () => void;
  /** The viewer's id. */
  username?: string;
  /** The post's or reel's id. */
  reelId: string;
  onCommentAdded?: (comment: PostComment) => void;
  onCommentDeleted?: (comment: PostComment) => void;
}

/** The comments of a post or reel. Every opening, and every other post, begins afresh. */
export const PostModalComents = ({
  visible,
  onClose,
  username,
  reelId,
  onCommentAdded,
  onCommentDeleted,
}: PostModalComentsProps) =>
  visible ? (
    <CommentsSheet
      key={`${username} ${reelId}`}
      postId={reelId}
      viewerId={username}
      onClose={onClose}
      onAdded={onCommentAdded}
      onDeleted={onCommentDeleted}
    />
  ) : null;

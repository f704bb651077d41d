import type { DodovuPost, NamedPerson } from './records';

export interface PostComment {
  _id: string;
  author?: NamedPerson;
  message?: string;
  mentions?: NamedPerson[];
  language?: string | null;
  timestamp?: string;
  likes?: number;
  isLiked?: boolean;
  isMine?: boolean;
  deleted?: boolean;
  legacy?: boolean;
  replyTo?: { name?: string } | null;
  parentId?: string | null;
  replies?: PostComment[];
}

interface PostModalComentsProps {
  visible: boolean;
  onClose: () => void;
  /** The viewer's id. */
  username?: string;
  /** The post's or reel's id. */
  reelId: string;
  onCommentAdded?: (comment: PostComment) => void;
  data?: DodovuPost;
}

/** The comments of a post or reel. */
export const PostModalComents = (_props: PostModalComentsProps) => null;

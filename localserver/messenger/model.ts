export interface Message {
  _id: string;
  /** Who wrote it. */
  msgByUserId: string;
  /** Whom it is for; nobody in a group. */
  receiver?: string;
  group?: string;
  text: string;
  createdAt: string;
  delivered: boolean;
  seen: boolean;
}

import dayjs from 'dayjs';
import { foldName } from '#/core/fold';
import { t } from '#/i18n/t';
import type { ChatInfo } from '../chatParams';
import type { Conversation } from '../store/conversation';

export const CATEGORIES = ['All', 'Unread', 'Groups'] as const;
export type Category = (typeof CATEGORIES)[number];

const inCategory: Record<Category, (row: Conversation) => boolean> = {
  All: () => true,
  Unread: (row) => row.unseenMsg > 0,
  Groups: (row) => row.type === 'group',
};

export const nameOf = ({ type, group, partner }: ChatInfo) =>
  (type === 'group' ? group?.groupName : partner ? partner.name : t('Deleted user')) ?? '';

export function narrow(rows: Conversation[], search: string, category: Category) {
  const wanted = foldName(search);
  return rows.filter((row) => inCategory[category](row) && (!wanted || foldName(nameOf(row)).includes(wanted)));
}

const changedAt = ({ updatedAt }: Conversation) => Date.parse(updatedAt) || 0;

export const newestFirst = (rows: Conversation[]) => [...rows].sort((one, other) => changedAt(other) - changedAt(one));

/** The hour for today, the date for any other day. */
export function timeOf(createdAt: string | undefined, now: number) {
  const time = dayjs(createdAt ?? '');
  if (!time.isValid()) return '';
  return time.isSame(now, 'day') ? time.format('hh:mm A') : time.toDate().toLocaleDateString();
}

import { t } from '#/i18n/t';
import type { GroupInsights } from '../records';

/** The cards of the insights: a label, a figure and what it means. None for an answer without members. */
export function figuresOf({ windowDays: d, members, posts, engagement }: GroupInsights) {
  if (!members) return undefined;
  // Set apart, a sign stays before its number in a line that runs from the right.
  const signed = (change: number, plus = '+') => `\u2066${change > 0 ? plus : ''}${change}\u2069`;
  const against = (change: number) => t('{{c}} vs the {{d}} days before', { c: signed(change), d });
  return [
    { label: 'Members', value: members.total, line: t('{{n}} net in {{d}} days', { n: signed(members.net, ''), d }) },
    { label: 'New members', value: members.joined.value, line: against(members.joined.change) },
    { label: 'Posts', value: posts.value, line: against(posts.change) },
    { label: 'Active members', value: `${members.activeShare}%`, line: t('posted at least once') },
    { label: 'Interactions per post', value: engagement.perPost, line: t('reactions, comments and shares') },
    {
      label: 'Waiting for review',
      value: members.pendingRequests + posts.pendingReview,
      line: t('requests and posts'),
    },
  ];
}

import type { AppNotification } from '#/core/notifications/records';
import { shorten } from '#/core/shorten';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';

export interface Badge {
  icon: IconName;
  color: string;
}

interface Notice extends Badge {
  title: string;
}

const blue = D.primary;
const green = '#45BD62';
const red = '#F3425F';
const amber = '#F7B928';
const violet = '#8B5CF6';
const grey = D.textSecondary;

/** Sent by the system rather than by a person. */
const notices: Record<string, Notice> = {
  ad_submitted: { title: 'Ad sent for review', icon: 'megaphone', color: blue },
  ad_approved: { title: 'Ad approved', icon: 'checkmark-circle', color: green },
  ad_rejected: { title: 'Ad not approved', icon: 'close-circle', color: red },
  ad_changes_requested: { title: 'Changes needed', icon: 'create', color: amber },
  campaign_started: { title: 'Campaign started', icon: 'play-circle', color: green },
  campaign_completed: { title: 'Campaign finished', icon: 'flag', color: blue },
  campaign_suspended: { title: 'Campaign suspended', icon: 'pause-circle', color: red },
  campaign_billing_hold: { title: 'Payment needed', icon: 'card', color: amber },
  budget_warning: { title: 'Budget nearly spent', icon: 'wallet', color: amber },
  payment_succeeded: { title: 'Payment received', icon: 'card', color: green },
  payment_failed: { title: 'Payment declined', icon: 'card', color: red },
  login_alert: { title: 'New sign-in to your account', icon: 'shield-checkmark', color: grey },
  report_update: { title: 'Update on your report', icon: 'flag', color: blue },
  content_removed: { title: 'Your content was removed', icon: 'alert-circle', color: red },
  group_post: { title: 'Group post', icon: 'people', color: blue },
  group_event: { title: 'Group event', icon: 'calendar', color: blue },
  group_role: { title: 'Group role', icon: 'shield-checkmark', color: blue },
};

export function noticeFor({ type, actor }: AppNotification, me: string): Notice | undefined {
  return (
    notices[type] ??
    (actor?._id && actor._id === me ? { title: 'Account update', icon: 'notifications', color: grey } : undefined)
  );
}

const mention: Badge = { icon: 'at', color: violet };
const gift: Badge = { icon: 'gift', color: red };

const badges: Record<string, Badge> = {
  like: { icon: 'thumbs-up', color: blue },
  comment: { icon: 'chatbubble', color: green },
  comment_like: { icon: 'thumbs-up', color: blue },
  reply: { icon: 'arrow-undo', color: green },
  follow: { icon: 'person-add', color: blue },
  mention,
  mention_post: mention,
  mention_comment: mention,
  mention_story: mention,
  tag: { icon: 'pricetag', color: violet },
  share: { icon: 'arrow-redo', color: blue },
  story_view: { icon: 'eye', color: amber },
  subscription: { icon: 'star', color: amber },
  gift,
  post_gift: gift,
  live_gift: gift,
  message: { icon: 'chatbubble-ellipses', color: blue },
  call_incoming: { icon: 'call', color: green },
  call_missed: { icon: 'call', color: red },
};

export const badgeFor = (type: string): Badge => badges[type] ?? { icon: 'notifications', color: grey };

/** What somebody did, after their name. */
const sentences: Record<string, string> = {
  like: 'liked your post.',
  comment: 'commented on your post.',
  comment_like: 'liked your comment.',
  reply: 'replied to your comment.',
  follow: 'started following you.',
  mention: 'mentioned you.',
  mention_post: 'mentioned you in a post.',
  mention_comment: 'mentioned you in a comment.',
  mention_story: 'mentioned you in a story.',
  tag: 'tagged you.',
  share: 'shared your post.',
  story_view: 'viewed your story.',
  subscription: 'subscribed to you.',
  gift: 'sent you a gift.',
  live: 'went live.',
  live_started: 'is live now. Tap to watch.',
  live_watch_invite: 'invited you to watch their live.',
  live_request: 'sent you a live request.',
  live_invite: 'invited you to join a live stream.',
  live_gift: 'sent you a gift during your live stream.',
  post_gift: 'sent you a gift.',
  message: 'sent you a message.',
  story_response: 'responded to your story.',
  page_post: 'shared a new post.',
  group_request: 'requested to join your group.',
  group_approved: 'approved your group request.',
  group_invite: 'invited you to a group.',
  call_incoming: 'called you.',
  call_missed: 'tried to call you.',
};

const withGroup: Record<string, string> = {
  group_request: 'requested to join {{group}}.',
  group_approved: 'approved your request to join {{group}}.',
  group_invite: 'invited you to join {{group}}.',
};

/** What follows the name, in the user's language and with the comment's own words. */
export function describe({ type, others, reactionType, preview }: AppNotification) {
  const more = others > 0 ? `${t(others === 1 ? 'and 1 other' : 'and {{n}} others', { n: others })} ` : '';
  return more + sentenceFor(type, reactionType, preview);
}

function sentenceFor(type: string, reactionType: string, preview: string) {
  if (type === 'like' && reactionType && reactionType !== 'like') return t('reacted to your post.');
  if (type === 'comment' && preview) return t('commented: "{{text}}"', { text: preview });
  if (preview && withGroup[type]) return t(withGroup[type], { group: shorten(preview) });
  return t(sentences[type] ?? 'sent you a notification.');
}

import { toast } from '#/core/tell';
import { useFollow } from '#/dodovu/profile/follow';
import { t } from '#/i18n/t';
import type { DodovuPost } from '../records';

/** Following a post's author, with what a card says about it. */
export function useAuthorFollow(post: DodovuPost) {
  const { userid: authorId = '', name = '' } = post.userInfo ?? {};
  return useFollow(authorId, {
    known: post.followStatus === 'follow' ? 'following' : 'none',
    optimistic: true,
    onDone(state) {
      if (state === 'requested') toast({ type: 'success', title: 'Follow request sent' });
      if (state === 'none') toast({ type: 'success', title: name ? t('Unfollowed {{name}}', { name }) : 'Unfollowed' });
    },
    onFail: (_message, before) =>
      toast({ type: 'error', title: before === 'none' ? 'Could not follow that account' : 'Could not unfollow' }),
  });
}

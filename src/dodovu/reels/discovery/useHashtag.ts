import { useIsFocused } from '@react-navigation/native';
import { useAction } from '#/core/useAction';
import { useServerData } from '#/core/useServerData';
import { followHashtag, hashtagDetail } from './discoveryApi';

export function useHashtag(tag: string) {
  const detail = useServerData({
    name: ['hashtag', tag],
    load: () => hashtagDetail(tag),
    enabled: useIsFocused(),
    // A card keeps what it is first given: that must not be the post as it was at an earlier visit.
    gcTime: 0,
  });
  const toggleFollow = useAction(
    async () => {
      const isFollowing = await followHashtag(tag, !detail.data?.isFollowing);
      detail.change((now) => ({ ...now, isFollowing }));
    },
    // The button stays as it was, which says it all.
    () => undefined,
  );
  return { detail, toggleFollow };
}

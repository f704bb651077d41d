import { useIsFocused } from '@react-navigation/native';
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';
import { HttpError } from '#/core/net/http';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { FallbackScreen } from '#/ui/FallbackScreen';
import { Screen } from '#/ui/Screen';
import { fetchPost } from '../postApi';
import PostSection from '../PostSection';
import { useIsRemoved } from '../removedPosts';

/** One post by itself: where notifications and links to posts lead. */
export default function PostDetail({ route, navigation }: ScreenProps<'PostDetail'>) {
  const { postId, commentId } = route.params;
  const { user } = useUser();
  const focused = useIsFocused();
  const {
    data: post,
    error,
    status,
    reload,
  } = useServerData({
    name: ['post', postId],
    load: () => fetchPost(postId),
    enabled: focused,
    // The card keeps what it is first given: that must not be the post as it was at an earlier visit.
    gcTime: 0,
  });
  const goBack = () => navigation.goBack();

  // A post of one's own that was removed is being deleted: the way back follows.
  const hidden = useIsRemoved(postId) && post?.userInfo?.userid !== user?._id;
  const gone = hidden || (error instanceof HttpError && [403, 404, 410].includes(error.status ?? 0));

  const body = () => {
    if (post && !hidden) {
      return (
        <ScrollView keyboardShouldPersistTaps="handled">
          <PostSection
            post={post}
            navigation={navigation}
            userid={user?._id}
            openComments={commentId ? route.params : undefined}
            onPostDeleted={goBack}
          />
        </ScrollView>
      );
    }
    if (gone) return <FallbackScreen kind="notFound" onPrimary={goBack} />;
    if (status === 'failed')
      return (
        <FallbackScreen kind="server" onPrimary={() => void reload()} secondaryLabel="Go back" onSecondary={goBack} />
      );
    return <ActivityIndicator size="large" color={D.primary} style={styles.loading} />;
  };
  return (
    <Screen title="Post" background={D.page}>
      {body()}
    </Screen>
  );
}

const styles = StyleSheet.create({
  loading: { marginTop: 40 },
});

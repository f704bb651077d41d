import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { HttpError } from '#/core/net/http';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { FallbackScreen } from '#/ui/FallbackScreen';
import { ScreenHeader } from '#/ui/ScreenHeader';
import { fetchPost } from './postApi';
import PostSection from '../PostSection';
import { useIsRemoved } from '../removedPosts';

/** One post by itself: where notifications and links to posts lead. */
export default function PostDetail({ route, navigation }: ScreenProps<'PostDetail'>) {
  const { postId, commentId } = route.params;
  const { user, loading } = useUser();
  const focused = useIsFocused();
  const {
    data: post,
    error,
    isFetching,
    refetch,
  } = useQuery({
    queryKey: [user?._id ?? '', 'post', postId],
    queryFn: () => fetchPost(postId),
    enabled: focused && !loading,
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
          {/* Pressed while the post is open already, a notification about another comment opens the comments again. */}
          <PostSection
            key={commentId}
            post={post}
            navigation={navigation}
            userid={user?._id}
            openComments={!!commentId}
            onPostDeleted={goBack}
          />
        </ScrollView>
      );
    }
    if (gone && !isFetching) return <FallbackScreen kind="notFound" onPrimary={goBack} />;
    if (error && !isFetching)
      return (
        <FallbackScreen kind="server" onPrimary={() => void refetch()} secondaryLabel="Go back" onSecondary={goBack} />
      );
    return <ActivityIndicator size="large" color={D.primary} style={styles.loading} />;
  };
  return (
    <View style={styles.page}>
      <ScreenHeader title="Post" />
      {body()}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: D.page },
  loading: { marginTop: 40 },
});

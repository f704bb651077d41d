import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { USE_LOCAL_SERVER } from '#/core/config';
import type { ScreenProps } from '#/core/navigation/route';
import { useUser } from '#/core/session/UserProvider';
import { DodovuPalette as D } from '#/core/theme/palette';
import { RefreshControl } from '#/platform/RefreshControl';
import { EmptyState } from '#/ui/EmptyState';
import { LoadFailed } from '#/ui/LoadFailed';
import { Screen } from '#/ui/Screen';
import { flushAdEvents } from '../adDelivery';
import { flushFeedEvents, useForeground } from '../exposure';
import PostSection from '../PostSection';
import { SponsorScreen } from '../ads/SponsorScreen';
import { Composer } from './Composer';
import { ListEnd } from './ListEnd';
import { noteHeader, useIsOnScreen, watchRows } from './onScreen';
import { PeopleYouMayKnowSection } from './PeopleYouMayKnowSection';
import { PostPlaceholders } from './PostPlaceholders';
import { ReelsFeed } from './ReelsFeed';
import type { TimelineRow } from './rows';
import { StorySection } from './StorySection';
import { TopMenu } from './TopMenu';
import { FRESH, useTimeline } from './useTimeline';

/** The screen that people open first: what their world has posted. */
export default function HomeDodovu({ navigation }: ScreenProps<'HomeDodovu'>) {
  const { user } = useUser();
  const focused = useIsFocused();
  const inFront = useForeground();
  const timeline = useTimeline(user?._id);
  const { rows, status, refreshing, loadedAt, refresh, finishAd, noteReactions, drop } = timeline;
  const list = useRef<FlatList>(null);
  const shownSince = useRef(loadedAt);

  useEffect(() => {
    // New posts begin at the top, wherever the old ones were left.
    if (shownSince.current) list.current?.scrollToOffset({ offset: 0, animated: false });
    shownSince.current = loadedAt;
  }, [loadedAt]);

  const refreshIfOld = useEffectEvent(() => {
    if (loadedAt && Date.now() - loadedAt > FRESH) void refresh();
  });
  useEffect(() => {
    if (focused) refreshIfOld();
  }, [focused]);

  useEffect(
    () => () => {
      void flushFeedEvents();
      void flushAdEvents();
    },
    [],
  );

  const compose = () => navigation.navigate('CreatePost');
  const states = {
    loading: user ? <PostPlaceholders /> : null,
    failed: (
      <LoadFailed title="Couldn't load more posts" error={timeline.error} onRetry={timeline.retry} busy={refreshing} />
    ),
    ready: (
      <EmptyState
        icon="newspaper-outline"
        title="Your feed is quiet"
        message="Posts from people and groups you follow appear here. Share something to get it started."
        action="Create a post"
        onAction={compose}
      />
    ),
  };

  return (
    <Screen background={D.page} header={<TopMenu navigation={navigation} userid={user?._id} userinfo={user} />}>
      <FlatList
        ref={list}
        data={rows}
        keyExtractor={(row) => row.id}
        renderItem={({ item }) => (
          <Row
            row={item}
            active={focused && inFront}
            navigation={navigation}
            userid={user?._id}
            onAdFinished={finishAd}
            onReactionChange={noteReactions}
            onPostDeleted={drop}
          />
        )}
        initialNumToRender={4}
        maxToRenderPerBatch={1}
        windowSize={5}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        viewabilityConfigCallbackPairs={watchRows}
        onEndReachedThreshold={2}
        onEndReached={timeline.more}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} color={D.primary} />}
        onScroll={({ nativeEvent }) => noteHeader(nativeEvent.contentOffset.y < 400)}
        ListHeaderComponent={
          <View style={styles.header}>
            <Composer
              avatar={user?.image}
              onCompose={compose}
              onLive={() => navigation.navigate('CreateStream')}
              onPhoto={compose}
              onFeeling={() => navigation.navigate('CreatePost', { openFeeling: true })}
            />
            <StorySection navigation={navigation} image={user?.image} />
            <ReelsFeed userid={user?._id} />
          </View>
        }
        ListEmptyComponent={states[status]}
        ListFooterComponent={
          rows.length ? (
            <ListEnd
              loading={timeline.loadingMore || refreshing}
              failed={timeline.moreFailed}
              ended={timeline.ended}
              onRetry={timeline.retry}
              onRefresh={() => void refresh()}
            />
          ) : null
        }
      />
      {USE_LOCAL_SERVER ? (
        <Pressable accessibilityRole="button" onPress={() => navigation.navigate('DodovuLab')} style={styles.lab}>
          <Text notranslate style={styles.labText}>
            LAB
          </Text>
        </Pressable>
      ) : null}
    </Screen>
  );
}

interface RowProps {
  row: TimelineRow;
  /** The screen itself is seen. */
  active: boolean;
  navigation: ScreenProps<'HomeDodovu'>['navigation'];
  userid?: string;
  onAdFinished: ReturnType<typeof useTimeline>['finishAd'];
  onReactionChange: ReturnType<typeof useTimeline>['noteReactions'];
  onPostDeleted: ReturnType<typeof useTimeline>['drop'];
}

function Row({ row, active, ...props }: RowProps) {
  const visible = useIsOnScreen(row.id);
  switch (row.type) {
    case 'post':
      return <PostSection post={row.post} inStreamAd={row.inStreamAd} visible={active && visible} {...props} />;
    case 'sponsor':
      return <SponsorScreen ad={row.ad} visible={visible} />;
    case 'friendlist':
      return <PeopleYouMayKnowSection navigation={props.navigation} />;
  }
}

const styles = StyleSheet.create({
  header: { marginBottom: D.card.gap },
  // At the side: in the middle it would lie on the buttons at the end of the list.
  lab: {
    position: 'absolute',
    bottom: 48,
    end: 12,
    paddingHorizontal: D.space.md,
    paddingVertical: 6,
    borderRadius: D.radius.pill,
    opacity: 0.6,
    backgroundColor: '#6f74e8',
  },
  labText: { fontSize: 11, fontWeight: '700', color: D.onPrimary },
});

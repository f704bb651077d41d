import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { useReopened } from '#/core/navigation/useReopened';
import { DodovuPalette as D } from '#/core/theme/palette';
import { EmptyState } from '#/ui/EmptyState';
import { IconButton } from '#/ui/IconButton';
import { Screen } from '#/ui/Screen';
import { Tabs } from '#/ui/Tabs';
import { UserText } from '#/ui/UserText';
import { isAdmin } from '../groups';
import { useGroup } from '../useGroup';
import { GroupBanned } from './GroupBanned';
import { Insights } from './Insights';
import { Members } from './Members';
import { Failed, StaffList, Waiting } from './parts';
import { PendingPostCard, RequestCard } from './ReviewCards';
import { Settings } from './Settings';
import { usePendingPosts, useRequests } from './useReviews';
import { useSaves } from './useSaves';

const tabs = [
  { key: 'requests', label: 'Requests' },
  { key: 'posts', label: 'Posts' },
  { key: 'members', label: 'Members' },
  { key: 'settings', label: 'Settings' },
  { key: 'insights', label: 'Insights' },
  { key: 'banned', label: 'Banned' },
] as const;
type Tab = (typeof tabs)[number]['key'];

/** Where a group's staff keep order. */
export default function GroupAdmin({ route, navigation }: ScreenProps<'GroupAdmin'>) {
  const { groupId } = route.params;
  const loaded = useGroup(groupId);
  const group = loaded.data ?? route.params.group;
  const requests = useRequests(groupId);
  const posts = usePendingPosts(groupId);
  // Up here, so that saves keep their turn while another tab is open.
  const saves = useSaves(groupId, loaded);
  // Tabs that load by themselves begin anew with each `visit`.
  const [chosen, setChosen] = useState<{ tab: Tab; visit: number }>({ tab: 'requests', visit: 0 });
  // What is being typed under "Settings" isn't left for a request.
  useReopened(route.params, () => chosen.tab !== 'settings' && setChosen({ ...chosen, tab: 'requests' }));
  const offered = tabs.filter(({ key }) => key !== 'banned' || isAdmin(group));
  const tab = offered.some(({ key }) => key === chosen.tab) ? chosen.tab : 'requests';

  /** All but the list that refreshes itself. */
  const reload = (except?: object) => [loaded, requests, posts].forEach((one) => one !== except && void one.reload());
  const changeTab = (key: Tab) => {
    setChosen({ tab: key, visit: chosen.visit + 1 });
    if (key === 'requests' || key === 'posts') reload();
  };

  const body = () => {
    switch (tab) {
      case 'requests':
        return (
          <StaffList
            key={tab}
            from={requests}
            onRefresh={() => reload(requests)}
            renderRow={(request) => (
              <RequestCard
                request={request}
                question={group?.joinQuestion}
                onReview={(yes) => requests.review(request, yes)}
              />
            )}
            empty={
              <EmptyState
                icon="person-add-outline"
                title="No member requests"
                message="When people ask to join, you'll review them here."
              />
            }
          />
        );
      case 'posts':
        return (
          <StaffList
            key={tab}
            from={posts}
            onRefresh={() => reload(posts)}
            renderRow={(post) => <PendingPostCard post={post} onReview={(yes) => posts.review(post, yes)} />}
            empty={
              <EmptyState
                icon="documents-outline"
                title="No posts to review"
                message="Posts that need your approval appear here."
              />
            }
          />
        );
      case 'members':
        return <Members key={chosen.visit} groupId={groupId} myRole={group?.myRole} onRefresh={() => reload()} />;
      case 'settings':
        // Not the record that the caller passed: one from a list has no rules.
        if (loaded.data) return <Settings group={loaded.data} saves={saves} />;
        return loaded.error ? <Failed error={loaded.error} onRetry={reload} /> : <Waiting />;
      case 'insights':
        return <Insights key={chosen.visit} groupId={groupId} />;
      case 'banned':
        return <GroupBanned key={chosen.visit} groupId={groupId} />;
    }
  };

  return (
    <Screen
      background={D.page}
      header={
        <View style={styles.header}>
          <IconButton icon="arrow-back" label="Back" onPress={() => navigation.goBack()} />
          <View style={styles.titles}>
            <Text accessibilityRole="header" style={D.font.title}>
              Admin tools
            </Text>
            <UserText numberOfLines={1} style={styles.name}>
              {group?.name}
            </UserText>
          </View>
        </View>
      }
    >
      <Tabs
        tabs={offered}
        value={tab}
        onChange={changeTab}
        badges={{ requests: requests.data?.length, posts: posts.data?.length }}
        style={styles.tabs}
      />
      {body()}
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.lg,
    minHeight: 56,
    paddingHorizontal: D.space.lg,
    backgroundColor: D.surface,
  },
  titles: { flex: 1, alignItems: 'flex-start' },
  name: { ...D.font.meta, maxWidth: '100%', minHeight: 17 },
  tabs: { backgroundColor: D.surface },
});

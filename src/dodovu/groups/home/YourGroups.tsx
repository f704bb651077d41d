import Ionicons from '@expo/vector-icons/Ionicons';
import { type PropsWithChildren, type ReactNode, useEffect } from 'react';
import { FlatList, Pressable, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useNow } from '#/core/useNow';
import { t } from '#/i18n/t';
import { RefreshControl } from '#/platform/RefreshControl';
import { Badge } from '#/ui/Badge';
import { giveWay, takesPlace } from '#/ui/doubleTap';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { LoadFailed } from '#/ui/LoadFailed';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { GroupThumb } from '../GroupCover';
import { PrivacyLine } from '../PrivacyLine';
import type { DodovuGroup } from '../records';
import { ago } from '../when';
import type { GroupLists } from './useGroupLists';

export interface TabProps {
  lists: GroupLists;
  /** Why the last load failed. */
  failure: string;
  onOpen: (group: DodovuGroup) => void;
  onCreate: () => void;
}

interface YourGroupsProps extends TabProps {
  onJoined: (groupId: string) => void;
  onDiscover: () => void;
}

export function YourGroups({ lists, failure, onOpen, onCreate, onJoined, onDiscover }: YourGroupsProps) {
  const now = useNow();
  const [joined, invitations, requests] = [lists.joined, lists.invitations, lists.requests].map(
    ({ data }) => data ?? [],
  );
  // Where there were none, a later load doesn't take the groups away.
  const isFirst = ({ status, updatedAt }: GroupLists['joined']) => status === 'loading' && !updatedAt;
  if (lists.joined.status === 'loading' || isFirst(lists.invitations) || isFirst(lists.requests))
    return <Spinner style={styles.fill} />;

  const empty = lists.joined.error ? (
    <LoadFailed title={failure} error={lists.joined.error} onRetry={lists.reload} />
  ) : invitations.length || requests.length ? null : (
    <EmptyState
      icon="people-outline"
      title="You haven't joined any groups yet"
      message="Groups are where people with the same interests share and talk. Find one to join, or start your own."
    >
      <Button title="Discover groups" onPress={onDiscover} />
      <Button title="Create group" variant="grey" onPress={onCreate} />
    </EmptyState>
  );

  return (
    <FlatList
      data={joined}
      keyExtractor={(group) => group._id}
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl refreshing={lists.refreshing} onRefresh={lists.refresh} color={D.primary} />}
      ListHeaderComponent={
        <>
          {invitations.length ? <Heading>Invitations</Heading> : null}
          {invitations.map((group) => (
            <Invitation key={group._id} group={group} lists={lists} onOpen={onOpen} onJoined={onJoined} />
          ))}
          {requests.length ? <Heading>{"Requests you've sent"}</Heading> : null}
          {requests.map((group) => (
            <Row key={group._id} group={group} size={48} onOpen={onOpen}>
              <Text style={D.font.meta}>Waiting for an admin to approve</Text>
            </Row>
          ))}
          {joined.length ? <Heading>{"Groups you've joined"}</Heading> : null}
        </>
      }
      ListEmptyComponent={empty}
      renderItem={({ item: group }) => {
        const when = ago(group.lastActivityAt, now);
        return (
          <Row
            group={group}
            onOpen={onOpen}
            end={
              <>
                <Badge count={group.pendingCount} />
                <Ionicons name="chevron-forward" size={18} color={D.textTertiary} />
              </>
            }
          >
            {when ? (
              <Text notranslate style={D.font.meta}>
                {t('Last active {{when}}', { when })}
              </Text>
            ) : null}
          </Row>
        );
      }}
    />
  );
}

const Heading = ({ children }: { children: string }) => (
  <Text accessibilityRole="header" style={styles.heading}>
    {children}
  </Text>
);

interface RowProps extends PropsWithChildren, Pick<TabProps, 'onOpen'> {
  group: DodovuGroup;
  size?: number;
  end?: ReactNode;
}

const Row = ({ group, size, end, onOpen, children }: RowProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => onOpen(group)}
    style={({ pressed }) => [styles.row, pressed && { backgroundColor: D.page }]}
  >
    <GroupThumb group={group} size={size} />
    <View style={styles.texts}>
      <UserText numberOfLines={1} style={styles.name}>
        {group.name}
      </UserText>
      {children}
    </View>
    {end}
  </Pressable>
);

type InvitationProps = Pick<YourGroupsProps, 'lists' | 'onOpen' | 'onJoined'> & { group: DodovuGroup };

function Invitation({ group, lists, onOpen, onJoined }: InvitationProps) {
  const { run: answer, busy } = useAction(async (accept: boolean) => {
    await lists.answer(group, accept);
    if (accept) onJoined(group._id);
  }, lists.onActionError);
  // It goes only when the server has answered. Who has pressed again by then doesn't mean the next one.
  useEffect(() => giveWay, []);
  return (
    <>
      <Row group={group} size={48} onOpen={onOpen}>
        <PrivacyLine group={group} />
      </Row>
      <View style={styles.answers}>
        <Button compact title="Join" disabled={busy} onPress={takesPlace(() => answer(true))} style={styles.fill} />
        <Button
          compact
          variant="grey"
          title="Decline"
          disabled={busy}
          onPress={takesPlace(() => answer(false))}
          style={styles.fill}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: D.space.lg },
  heading: { ...D.font.title, paddingHorizontal: D.space.lg, paddingTop: D.space.md, paddingBottom: D.space.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  texts: { flex: 1, gap: 2 },
  name: { ...D.font.name, fontSize: 16 },
  // Under the name, beside the picture.
  answers: {
    flexDirection: 'row',
    gap: D.space.sm,
    paddingStart: 76,
    paddingEnd: D.space.lg,
    paddingBottom: D.space.sm,
  },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useUser } from '#/core/session/UserProvider';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Avatar } from '#/ui/Avatar';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { Tabs } from '#/ui/Tabs';
import { UserText } from '#/ui/UserText';
import { GroupCover } from '../GroupCover';
import { byRank, isStaff } from '../groups';
import { PrivacyLine } from '../PrivacyLine';
import type { DodovuGroup } from '../records';
import type { Membership, Navigation } from './useMembership';

const tabs = [
  { key: 'discussion', label: 'Discussion' },
  { key: 'about', label: 'About' },
  { key: 'members', label: 'Members' },
  { key: 'events', label: 'Events' },
] as const;
export type GroupTab = (typeof tabs)[number]['key'];

interface PartProps {
  group: DodovuGroup;
  membership: Membership;
  navigation: Navigation;
}

/** Everything above a tab's content. */
export function GroupHeader({ tab, onTab, ...part }: PartProps & { tab: GroupTab; onTab: (tab: GroupTab) => void }) {
  const { group, navigation } = part;
  const faces = byRank(group.memberPreview).slice(0, 8);
  return (
    <>
      <View style={styles.block}>
        <GroupCover group={group} height={210} />
        <IconButton
          icon="arrow-back"
          label="Back"
          size={22}
          disc={38}
          color={fixedColor('#FFFFFF')}
          fill="rgba(0,0,0,0.45)"
          onPress={() => navigation.goBack()}
          style={styles.back}
        />
        <View style={styles.identity}>
          <UserText accessibilityRole="header" style={styles.name}>
            {group.name}
          </UserText>
          <Pressable accessibilityRole="button" hitSlop={6} onPress={() => onTab('about')}>
            <PrivacyLine group={group} large />
          </Pressable>
          {faces.length ? (
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={t('See all members')}
              onPress={() => onTab('members')}
              style={styles.faces}
            >
              {faces.map(({ _id, image }, index) => (
                <View key={_id} style={[styles.face, { zIndex: faces.length - index, marginStart: index ? -8 : -2 }]}>
                  <Avatar image={image} size={30} />
                </View>
              ))}
            </Pressable>
          ) : null}
          <Actions {...part} />
        </View>
        <Tabs tabs={tabs} value={tab} onChange={onTab} style={styles.tabs} />
      </View>
      {tab === 'discussion' ? <AboveDiscussion {...part} /> : null}
    </>
  );
}

function Actions({ group, membership: { busy, open, pressJoin, openChat }, navigation }: PartProps) {
  const staff = isStaff(group);
  const looks = {
    active: { title: 'Joined', icon: 'people', variant: 'grey', onPress: () => open('membership') },
    pending: { title: 'Request sent', icon: 'time-outline', variant: 'grey', disabled: true },
    invited: { title: 'Accept invitation', icon: 'people', disabled: busy, onPress: pressJoin },
    none: { title: 'Join group', icon: 'people', disabled: busy, onPress: pressJoin },
  } as const;
  return (
    <>
      <View style={styles.actions}>
        <Button {...looks[group.myStatus ?? 'none']} style={styles.action} />
        {group.isMember && (staff || group.membersCanInvite) ? (
          <Button
            title="Invite"
            icon="person-add"
            variant="soft"
            onPress={() => open('invite')}
            style={styles.action}
          />
        ) : null}
        {staff ? (
          <IconButton
            icon="shield-checkmark"
            label="Admin tools"
            size={20}
            disc={44}
            fill={D.fill}
            onPress={() => navigation.navigate('GroupAdmin', { groupId: group._id, group })}
          >
            {group.pendingCount ? <View style={styles.dot} /> : null}
          </IconButton>
        ) : null}
      </View>
      {group.isMember ? (
        <Button title="Group chat" icon="chatbubbles-outline" variant="grey" disabled={busy} onPress={openChat} />
      ) : null}
    </>
  );
}

function AboveDiscussion({ group, membership, navigation }: PartProps) {
  const { user } = useUser();
  const showRules = () => membership.open('rules');
  // The server would refuse the post, after it was written.
  const compose = group.mustAcceptRules
    ? showRules
    : () => navigation.navigate('GroupComposer', { groupId: group._id, group });
  return (
    <>
      {group.mustAcceptRules ? (
        <Pressable accessibilityRole="button" onPress={showRules} style={[styles.block, styles.row, styles.changed]}>
          <Ionicons name="document-text-outline" size={22} color={D.primary} />
          <Text style={styles.notice}>The group rules have changed. Review them to keep posting.</Text>
        </Pressable>
      ) : null}
      {!group.isMember ? null : group.canPost ? (
        <Pressable accessibilityRole="button" onPress={compose} style={[styles.block, styles.row]}>
          <Avatar image={user?.image} />
          <View style={styles.field}>
            <Text numberOfLines={1} style={styles.prompt}>
              Write something...
            </Text>
          </View>
          <Ionicons name="images" size={24} color={D.online} />
        </Pressable>
      ) : (
        <View style={[styles.block, styles.row]}>
          <Ionicons name="lock-closed-outline" size={20} color={D.textSecondary} />
          <Text style={[styles.notice, { color: D.textSecondary }]}>Only admins can post in this group.</Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: D.card.gap, backgroundColor: D.surface },
  back: { position: 'absolute', top: D.space.md, start: D.space.md },
  identity: { gap: D.space.sm, padding: D.space.lg, paddingBottom: D.space.xs },
  name: { fontSize: 24, fontWeight: '800', color: D.text },
  faces: { flexDirection: 'row', alignSelf: 'flex-start' },
  face: { padding: 2, borderRadius: 17, backgroundColor: D.surface },
  actions: { flexDirection: 'row', gap: D.space.sm, marginTop: D.space.xs },
  action: { flex: 1 },
  dot: { position: 'absolute', top: 1, end: 1, width: 11, height: 11, borderRadius: 6, backgroundColor: D.danger },
  tabs: { marginBottom: D.space.xs },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.md,
  },
  changed: { backgroundColor: D.primarySoft },
  notice: { ...D.font.body, flex: 1 },
  field: {
    flex: 1,
    height: 40,
    justifyContent: 'center',
    paddingHorizontal: D.space.lg,
    borderRadius: D.radius.pill,
    borderWidth: 1,
    borderColor: D.divider,
  },
  prompt: { ...D.font.body, color: D.textSecondary },
});

import { useNavigation } from '@react-navigation/native';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { EmptyState } from '#/ui/EmptyState';
import { UserText } from '#/ui/UserText';
import { insights, memberGrowth, topContributors, topPosts } from '../groupsApi';
import { figuresOf } from './figures';
import { Failed, PersonLine, Section, Waiting } from './parts';

async function loadDetail(groupId: string) {
  const [growth, people, best] = await Promise.all([
    memberGrowth(groupId),
    topContributors(groupId),
    topPosts(groupId),
  ]);
  return { ...growth, ...people, ...best };
}

const Nothing = () => <Text style={[D.font.meta, styles.row]}>Nothing here yet</Text>;

function Detail({ series, contributors, posts }: Awaited<ReturnType<typeof loadDetail>>) {
  const navigation = useNavigation();
  const most = Math.max(1, ...series.map(({ total }) => total));
  return (
    <>
      <Section title="Member growth">
        {series.length ? null : <Nothing />}
        {series.map(({ date, joined, left, total }) => (
          <View key={date} style={styles.day}>
            <UserText style={styles.dayText}>{`\u200e${date}: +${joined} / −${left} · ${total}`}</UserText>
            <View style={styles.track}>
              <View style={[styles.bar, { width: `${(100 * total) / most}%` }]} />
            </View>
          </View>
        ))}
      </Section>
      <Section title="Top contributors">
        {contributors.length ? null : <Nothing />}
        {contributors.map(({ user, posts: n, likes }, index) => (
          <PersonLine key={index} user={user} size={40} line={t('Posts: {{n}} · Likes: {{likes}}', { n, likes })} />
        ))}
      </Section>
      <Section title="Top posts">
        {posts.length ? null : <Nothing />}
        {posts.map(({ _id, caption, userInfo, score }) => (
          <Pressable
            key={_id}
            accessibilityRole="button"
            onPress={() => navigation.navigate('PostDetail', { postId: _id })}
            style={({ pressed }) => [styles.post, pressed && { opacity: 0.7 }]}
          >
            <UserText numberOfLines={3} style={D.font.body}>
              {caption || userInfo?.name || t('Post')}
            </UserText>
            <UserText style={D.font.meta}>{t('Score: {{n}}', { n: score })}</UserText>
          </Pressable>
        ))}
      </Section>
    </>
  );
}

/** How the group is doing. */
export function Insights({ groupId }: { groupId: string }) {
  const stats = useServerData({ name: ['group insights', groupId], load: () => insights(groupId) });
  const detail = useServerData({ name: ['group insight details', groupId], load: () => loadDetail(groupId) });
  if (stats.status === 'loading') return <Waiting />;
  const figures = stats.data && !stats.error && figuresOf(stats.data);
  if (!figures)
    return <EmptyState icon="bar-chart-outline" title="Insights unavailable" message="Try again in a moment." />;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <UserText style={styles.window}>{t('Last {{d}} days', { d: stats.data!.windowDays })}</UserText>
      <View style={styles.cards}>
        {figures.map(({ label, value, line }) => (
          <View key={label} style={styles.card}>
            <Text style={D.font.action}>{label}</Text>
            <UserText style={styles.value}>{value}</UserText>
            <UserText style={styles.line}>{line}</UserText>
          </View>
        ))}
      </View>
      {detail.error ? (
        <Failed error={detail.error} onRetry={() => [stats.reload(), detail.reload()]} />
      ) : detail.data && !detail.fetching ? (
        <Detail {...detail.data} />
      ) : (
        <Waiting />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: D.space.lg },
  window: { ...D.font.action, paddingHorizontal: D.space.lg, paddingTop: D.space.lg, paddingBottom: D.space.md },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: D.space.sm, paddingHorizontal: D.space.md, paddingBottom: 4 },
  card: {
    flexBasis: '40%',
    flexGrow: 1,
    alignItems: 'flex-start',
    gap: 2,
    padding: D.space.md,
    borderRadius: D.radius.lg,
    backgroundColor: D.surface,
  },
  value: { ...D.font.title, fontSize: 26 },
  line: { ...D.font.meta, fontSize: 12 },
  row: { paddingHorizontal: D.space.lg, paddingVertical: D.space.sm },
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingVertical: 5,
  },
  dayText: { ...D.font.meta, color: D.text, fontVariant: ['tabular-nums'] },
  track: { width: '34%', marginStart: 'auto', borderRadius: 3, backgroundColor: D.fill },
  bar: { height: 6, borderRadius: 3, backgroundColor: D.primary },
  post: {
    gap: D.space.xs,
    marginHorizontal: D.space.lg,
    marginBottom: D.space.sm,
    padding: D.space.md,
    borderRadius: D.radius.lg,
    backgroundColor: D.raised,
  },
});

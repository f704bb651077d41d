import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { IconButton } from '#/ui/IconButton';
import { LoadFailed } from '#/ui/LoadFailed';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { HitRow } from './HitRow';
import { groupHit } from './hits';
import type { TrendingTopic } from './records';
import { hashed, Heading, postsLabel, Row } from './Row';
import { useHomeLists } from './useHomeLists';
import { useOpen } from './useOpen';

function figuresOf({ posts, distinctPeople, contributors }: TrendingTopic) {
  const people = distinctPeople || contributors;
  const second = people === 1 ? t('1 person') : t('{{n}} people', { n: people });
  return people ? `${postsLabel(posts)} · ${second}` : postsLabel(posts);
}

function Trending({ topics, promoted, popular, topicsFailed, topicsError, reload }: ReturnType<typeof useHomeLists>) {
  const open = useOpen();
  return (
    <>
      <Heading
        title={popular ? 'Popular now' : 'Trending'}
        icon={<Ionicons name={popular ? 'stats-chart' : 'flame'} size={18} color={popular ? D.primary : D.danger} />}
      />
      {promoted ? (
        <Row
          lead={<Ionicons name="megaphone" size={18} color={D.primary} style={styles.lead} />}
          title={hashed(promoted.tag)}
          second={t('Promoted')}
          onPress={() => open.tag(promoted.tag)}
        />
      ) : null}
      {topics ? null : <Spinner style={styles.note} />}
      {topicsFailed ? <LoadFailed error={topicsError} onRetry={reload} /> : null}
      {topics?.length === 0 && !promoted && !topicsFailed ? (
        <Text style={[D.font.meta, styles.note]}>Nothing is trending right now.</Text>
      ) : null}
      {topics?.map((topic, index) => (
        <Row
          key={topic.tag}
          lead={<Text style={[styles.lead, styles.rank, index < 3 && { color: D.danger }]}>{index + 1}</Text>}
          title={hashed(topic.tag)}
          second={figuresOf(topic)}
          end={topic.rising ? <Ionicons name="trending-up" size={20} color={D.online} /> : null}
          onPress={() => open.tag(topic.tag)}
        />
      ))}
    </>
  );
}

/** Before anything is searched: what the user looked for, and what others do. */
export function Home({ onSearch }: { onSearch: (text: string) => void }) {
  const open = useOpen();
  const lists = useHomeLists();
  const { history, terms, groups, forget } = lists;
  return (
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag" contentContainerStyle={styles.page}>
      {history.length ? <Heading title="Recent" link="Clear all" onPress={() => void forget()} /> : null}
      {history.map(({ _id, term }) => (
        <View key={_id} style={styles.recent}>
          <View style={styles.term}>
            <Row
              lead={<Ionicons name="time-outline" size={20} color={D.textSecondary} style={styles.lead} />}
              title={term}
              onPress={() => onSearch(term)}
            />
          </View>
          <IconButton
            icon="close"
            label="Remove"
            size={18}
            disc={44}
            color={D.textTertiary}
            onPress={() => void forget(_id)}
          />
        </View>
      ))}
      <Trending {...lists} />
      {terms.length ? (
        <>
          <Heading title="People are searching for" />
          <View style={styles.chips}>
            {terms.map((term, index) => (
              <Pressable
                key={index}
                accessibilityRole="button"
                hitSlop={4}
                onPress={() => onSearch(term)}
                style={({ pressed }) => [styles.chip, pressed && { backgroundColor: D.fill }]}
              >
                <Ionicons name="search" size={14} color={D.textSecondary} />
                <UserText numberOfLines={1} style={styles.chipText}>
                  {term}
                </UserText>
              </Pressable>
            ))}
          </View>
        </>
      ) : null}
      {groups.length ? <Heading title="Groups to explore" onPress={open.groups} /> : null}
      {groups.map((group) => (
        <HitRow key={group._id} hit={groupHit(group)} onSearch={onSearch} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: D.space.lg },
  recent: { flexDirection: 'row', alignItems: 'center', paddingEnd: D.space.xs },
  term: { flex: 1 },
  lead: { minWidth: 24, textAlign: 'center' },
  rank: { ...D.font.title, color: D.textSecondary },
  note: { padding: D.space.lg },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: D.space.sm,
    paddingHorizontal: D.space.lg,
    paddingVertical: D.space.sm,
  },
  chip: {
    maxWidth: '100%',
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: D.space.md,
    borderRadius: D.radius.pill,
    backgroundColor: D.page,
  },
  chipText: { ...D.font.action, color: D.text, flexShrink: 1 },
});

import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { Page } from '#/core/usePagedList';
import type { ServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { Loaded } from '#/ui/Loaded';
import { UserText } from '#/ui/UserText';
import { JobCard } from '../listing/JobCard';
import { look } from '../look';
import type { JobCategory, JobPost, JobTypeCount } from '../records';

const NO_FILTER = { slug: '', educationtype: '', jobtype: '' };

interface SectionProps<Data> {
  title: string;
  subtitle?: string;
  action?: ReactNode;
  from: ServerData<Data>;
  children: (data: Data) => ReactNode;
}

/** The screen itself says when a load has failed. */
function Section<Data>({ title, subtitle, action, from, children }: SectionProps<Data>) {
  if (from.status === 'failed') return null;
  return (
    <View style={styles.section}>
      <View style={[look.row, styles.inset]}>
        <View style={look.grow}>
          <Text accessibilityRole="header" style={D.font.title}>
            {title}
          </Text>
          {subtitle ? <Text style={D.font.meta}>{subtitle}</Text> : null}
        </View>
        {action}
      </View>
      <Loaded from={from}>{children}</Loaded>
    </View>
  );
}

/** Deals cards in turn to two rows that scroll sideways. */
const TwoRows = ({ cards }: { cards: ReactElement[] }) =>
  [0, 1].slice(0, cards.length).map((row) => (
    <ScrollView key={row} horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.sideways}>
      {cards.filter((_, index) => index % 2 === row)}
    </ScrollView>
  ));

export function BrowseCategories({ from }: { from: ServerData<JobCategory[]> }) {
  const navigation = useNavigation();
  const width = Math.min(useWindowDimensions().width * 0.45, 240);
  const { data } = from;
  const seeAll = data && (
    <Pressable accessibilityRole="button" onPress={() => navigation.navigate('JobCategoryall', { data })}>
      <Text style={styles.all}>See All</Text>
    </Pressable>
  );
  return (
    <Section title="Categories" action={seeAll} from={from}>
      {(categories) => (
        <TwoRows
          cards={categories.slice(0, 8).map(({ _id, slug, title, jobCount }) => (
            <Pressable
              key={_id}
              accessibilityRole="button"
              style={({ pressed }) => [styles.category, { width }, pressed && look.pressed]}
              onPress={() => navigation.navigate('JobCategoryScreen', { ...NO_FILTER, slug })}
            >
              <UserText numberOfLines={1} style={styles.name}>{`${t(title)} (${jobCount})`}</UserText>
            </Pressable>
          ))}
        />
      )}
    </Section>
  );
}

export function HotJobList({ from }: { from: ServerData<Page<JobPost>> }) {
  const width = Math.min(useWindowDimensions().width * 0.7, 340);
  return (
    <Section title="🔥 Popular Jobs" subtitle="Explore trending job openings from top companies" from={from}>
      {({ rows }) =>
        rows.length ? (
          <TwoRows
            cards={rows.map((job) => (
              <JobCard key={job._id} job={job} style={{ width }} />
            ))}
          />
        ) : (
          <Text style={[D.font.body, styles.inset]}>No popular jobs found</Text>
        )
      }
    </Section>
  );
}

const isGlyph = (name: string): name is keyof typeof MaterialCommunityIcons.glyphMap =>
  Object.hasOwn(MaterialCommunityIcons.glyphMap, name);

export function JobCounts({ from, filter }: { from: ServerData<JobTypeCount[]>; filter: 'educationtype' | 'jobtype' }) {
  const navigation = useNavigation();
  return (
    <Section title="Jobs By Type" from={from}>
      {(counts) => (
        <View style={[styles.grid, styles.inset]}>
          {counts.map(({ title, icon, count }, index) => (
            <Pressable
              key={index}
              accessibilityRole="button"
              style={({ pressed }) => [look.card, styles.count, pressed && look.pressed]}
              onPress={() => navigation.navigate('JobCategoryScreen', { ...NO_FILTER, [filter]: title })}
            >
              <View style={[look.disc, styles.glyph]}>
                <MaterialCommunityIcons name={isGlyph(icon) ? icon : 'briefcase-outline'} size={24} color={D.primary} />
              </View>
              <Text numberOfLines={1} style={styles.name}>
                {title}
              </Text>
              <Text style={D.font.meta}>{`${count} Jobs`}</Text>
            </Pressable>
          ))}
        </View>
      )}
    </Section>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  inset: { paddingHorizontal: D.space.lg },
  sideways: { gap: 10, paddingHorizontal: D.space.lg },
  all: { ...D.font.action, color: D.primary, paddingVertical: D.space.sm },
  category: { padding: 14, borderRadius: D.radius.lg, backgroundColor: D.page },
  name: { ...D.font.action, color: D.text },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  count: { width: '48.5%', gap: 2 },
  glyph: { marginBottom: D.space.sm },
});

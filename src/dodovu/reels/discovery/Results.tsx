import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { shorten } from '#/core/shorten';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useRemovedIds } from '#/dodovu/feed/removedPosts';
import { t } from '#/i18n/t';
import { EmptyState } from '#/ui/EmptyState';
import { Loaded } from '#/ui/Loaded';
import { PagedList } from '#/ui/PagedList';
import { HitRow } from './HitRow';
import type { Hit } from './hits';
import { Heading } from './Row';
import type { useSearch } from './useSearch';

interface ResultsProps {
  search: ReturnType<typeof useSearch>;
  onSearch: (text: string) => void;
}

/** What the chosen tab has found. */
export function Results({ search: { query, tab, setTab, top, list, failed, retry }, onSearch }: ResultsProps) {
  const removed = useRemovedIds();
  const left = (hits: Hit[]) => hits.filter(({ id }) => !removed.includes(id));
  if (failed) {
    return (
      <Pressable accessibilityRole="button" onPress={retry} style={styles.whole}>
        <EmptyState icon="cloud-offline-outline" title="Search is unavailable right now. Tap to try again." />
      </Pressable>
    );
  }
  const nothing = <EmptyState icon="search" title={t('No results for "{{q}}"', { q: shorten(query) })} />;
  if (tab !== 'top') {
    return (
      <PagedList
        key={tab}
        list={{ ...list, rows: left(list.rows) }}
        keyExtractor={(hit) => hit.id}
        renderItem={({ item }) => <HitRow hit={item} onSearch={onSearch} />}
        empty={nothing}
      />
    );
  }
  return (
    <Loaded from={top}>
      {(sections) => (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          {sections.length ? null : nothing}
          {sections.map((section) => (
            <View key={section.tab}>
              <Heading title={section.title} onPress={section.more ? () => setTab(section.tab) : undefined} />
              {left(section.hits).map((hit) => (
                <HitRow key={hit.id} hit={hit} onSearch={onSearch} />
              ))}
            </View>
          ))}
        </ScrollView>
      )}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  page: { flexGrow: 1, paddingBottom: D.space.lg },
});

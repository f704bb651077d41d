import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { openPerson } from '#/core/navigation/openPerson';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useSearchAsYouType } from '#/core/useSearchAsYouType';
import { t } from '#/i18n/t';
import { EmptyState } from '#/ui/EmptyState';
import { SearchField } from '#/ui/form/SearchField';
import { IconButton } from '#/ui/IconButton';
import { PagedList } from '#/ui/PagedList';
import { Screen } from '#/ui/Screen';
import { Tabs } from '#/ui/Tabs';
import { PersonRow } from './PersonRow';
import { useStrangers } from './useStrangers';

const tabs = ['Search friends', 'Search Reel', 'Search Video', 'Search Content'].map((label) => ({
  key: label,
  label,
}));

/** Searches for people, whichever chip is chosen. */
export default function DashboardSearch({ navigation }: ScreenProps<'DashboardSearch'>) {
  const { typed, setTyped, term } = useSearchAsYouType({ delay: 500, shortest: 3, trim: false, keepWhenShort: true });
  const [tab, setTab] = useState(tabs[0].key);
  const list = useStrangers(term);
  return (
    <Screen
      header={
        <View style={styles.header}>
          <IconButton icon="arrow-back" label="Back" onPress={() => navigation.goBack()} />
          <SearchField
            placeholder="Search by friends name / Reel / Video / Content "
            value={typed}
            onChangeText={setTyped}
            style={styles.field}
          />
          <IconButton icon="close" label="Close" onPress={() => navigation.goBack()} />
        </View>
      }
      footer={
        <View style={styles.footer}>
          <Text notranslate numberOfLines={1} style={D.font.tiny}>
            {t('Selected Tab: {{name}}', { name: t(tab) })}
          </Text>
          <Text notranslate numberOfLines={1} style={D.font.tiny}>
            {t('Search Term: {{name}}', { name: typed })}
          </Text>
        </View>
      }
    >
      <Tabs tabs={tabs} value={tab} onChange={setTab} />
      <PagedList
        list={list}
        keyExtractor={(person) => person._id}
        renderItem={({ item }) => (
          <PersonRow
            person={item}
            avatar={80}
            caption="People you may know"
            onPress={() => openPerson(navigation, item)}
          />
        )}
        empty={<EmptyState icon="search-outline" title="No results" />}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: D.space.md,
    paddingHorizontal: D.space.lg,
    paddingTop: D.space.sm,
  },
  field: { flex: 1 },
  footer: {
    gap: 2,
    paddingHorizontal: D.space.lg,
    paddingVertical: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: D.divider,
  },
});

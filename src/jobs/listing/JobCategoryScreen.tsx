import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { usePagedList } from '#/core/usePagedList';
import { EmptyState } from '#/ui/EmptyState';
import { IconButton } from '#/ui/IconButton';
import { PagedList } from '#/ui/PagedList';
import { Screen } from '#/ui/Screen';
import { SearchHeader } from '#/ui/SearchHeader';
import { jobsApi } from '../jobsApi';
import { look } from '../look';
import { JobCard } from './JobCard';

const END = 'No more jobs available';

/** Nothing reads its text. */
function Header() {
  const [typed, setTyped] = useState('');
  return (
    <SearchHeader placeholder="Search skills, company or title" value={typed} onChangeText={setTyped}>
      <IconButton icon="options-outline" label="Filter" />
    </SearchHeader>
  );
}

export default function JobCategoryScreen({ route: { params } }: ScreenProps<'JobCategoryScreen'>) {
  const filter = {
    category: params?.slug || undefined,
    minimumeducationlevel: params?.educationtype || undefined,
    employementtype: params?.jobtype || undefined,
  };
  const list = usePagedList({
    name: ['jobs', filter],
    load: (page = 1, signal) => jobsApi.jobs(Number(page), filter, signal),
    idOf: (job) => job._id,
    gcTime: 0,
  });
  return (
    <Screen header={<Header />}>
      <PagedList
        list={list}
        keyExtractor={(job) => job._id}
        renderItem={({ item }) => <JobCard job={item} />}
        contentContainerStyle={look.list}
        empty={<EmptyState icon="briefcase-outline" title={END} />}
        end={<Text style={styles.end}>{END}</Text>}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ end: { ...D.font.meta, padding: D.space.md, textAlign: 'center' } });

import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useServerData } from '#/core/useServerData';
import { Button } from '#/ui/form/Button';
import { LoadFailed } from '#/ui/LoadFailed';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { SearchButton } from '#/ui/SearchButton';
import { Sheet } from '#/ui/Sheet';
import { jobsApi } from '../jobsApi';
import { jobColors, look, WIDE } from '../look';
import { ModalSearchJob } from './ModalSearchJob';
import { BrowseCategories, HotJobList, JobCounts } from './sections';

const KINDS = [
  {
    type: 'personal',
    icon: 'briefcase-outline',
    title: 'Personal',
    subtitle: 'Source candidates for individual services. Eg: Drivers, Tutors, House help etc.',
  },
  {
    type: 'company',
    icon: 'people-outline',
    title: 'Company',
    subtitle: 'Source candidates for corporate jobs. Eg: Engineers, Accountants, Front desk etc.',
  },
] as const;

export default function JobDashboard({ navigation }: ScreenProps<'JobDashboard'>) {
  const [sheet, setSheet] = useState<'search' | 'post'>();
  const close = () => setSheet(undefined);
  const wide = useWindowDimensions().width > WIDE;

  const categories = useServerData({
    name: ['jobPortal', 'categories'],
    load: (signal) => jobsApi.categories(signal, 'anybody'),
  });
  const popular = useServerData({ name: ['jobPortal', 'popular'], load: (signal) => jobsApi.jobs(1, {}, signal) });
  const byEducation = useServerData({
    name: ['jobPortal', 'education'],
    load: (signal) => jobsApi.counts('categorybyeducation', signal),
  });
  const byType = useServerData({ name: ['jobPortal', 'type'], load: (signal) => jobsApi.counts('getJobtype', signal) });
  // One "Try again" serves all sections: without a connection they fail together.
  const failed = [categories, popular, byEducation, byType].filter(({ status }) => status === 'failed');

  return (
    <ScrollScreen
      title="Job Portal"
      width={960}
      onBack={() => navigation.popTo('HomeScreen')}
      actions={<Button compact title="Post Job" colors={jobColors} onPress={() => setSheet('post')} />}
      contentStyle={styles.content}
      cover={sheet === 'search' && <ModalSearchJob onClose={close} />}
    >
      <View style={styles.band}>
        <Text style={[styles.heading, wide && styles.wideHeading]}>Find Your Dream Job Easily on Plendi</Text>
        <Text style={[styles.subtitle, wide && styles.wideSubtitle]}>
          Explore top opportunities that fit your skills and ambition.
        </Text>
        <SearchButton
          title="Search skills, company or title"
          style={styles.search}
          onPress={() => setSheet('search')}
        />
      </View>
      <View style={[look.card, look.row, styles.cv]}>
        <View style={look.disc}>
          <Ionicons name="cloud-upload-outline" size={24} color={D.primary} />
        </View>
        <View style={look.grow}>
          <Text style={D.font.name}>Upload your CV</Text>
          <Text style={D.font.meta}>Boost your chances of getting hired faster!</Text>
        </View>
        <Button compact title="Upload" colors={jobColors} onPress={() => navigation.navigate('CVDesign')} />
      </View>
      {failed.length ? (
        <LoadFailed error={failed[0].error} onRetry={() => failed.forEach((load) => void load.reload())} />
      ) : null}
      <BrowseCategories from={categories} />
      <HotJobList from={popular} />
      <JobCounts from={byEducation} filter="educationtype" />
      <JobCounts from={byType} filter="jobtype" />
      <Sheet visible={sheet === 'post'} label="Post Job" onClose={close}>
        {KINDS.map(({ type, ...row }) => (
          <NavRow
            key={type}
            {...row}
            iconColor={D.primary}
            onPress={() => {
              close();
              navigation.navigate('CompanyJobpost', { type });
            }}
          />
        ))}
      </Sheet>
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: D.space.xl, paddingBottom: D.space.xxl },
  band: { gap: 6, paddingHorizontal: D.space.lg, paddingVertical: D.space.xxl, backgroundColor: D.primarySoft },
  heading: { ...D.font.title, fontSize: 18, textAlign: 'center' },
  subtitle: { ...D.font.meta, textAlign: 'center' },
  wideHeading: { fontSize: 22 },
  wideSubtitle: { fontSize: 18 },
  search: { width: '100%', maxWidth: 640, height: 48, alignSelf: 'center', marginTop: 12, backgroundColor: D.surface },
  cv: { marginHorizontal: D.space.lg },
});

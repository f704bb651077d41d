import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { isDropped } from '#/core/net/http';
import { currentUserId } from '#/core/session/storedUser';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useNow } from '#/core/useNow';
import { useServerData } from '#/core/useServerData';
import { t } from '#/i18n/t';
import { EmptyState } from '#/ui/EmptyState';
import { Button } from '#/ui/form/Button';
import { IconButton, type IconName } from '#/ui/IconButton';
import { Loaded } from '#/ui/Loaded';
import { ScrollScreen } from '#/ui/Screen';
import { UserText } from '#/ui/UserText';
import { jobsApi } from '../jobsApi';
import { jobColors, look } from '../look';
import type { JobPost } from '../records';
import { getTimeAgo, salaryText } from './jobTexts';

/** By person and job. */
const underWay = new Map<string, Promise<unknown>>();

/** While an application is on its way, another press joins it, also on a page opened anew. Never fails. */
function applyOnce(jobId: string, userId: string) {
  const key = `${userId} ${jobId}`;
  const application =
    underWay.get(key) ??
    jobsApi
      .apply(jobId, userId)
      .then(
        (message) => alert('Success', message || 'Applied successfully!'),
        (error) => isDropped(error) || alert('Error', 'Failed to apply for job'),
      )
      .finally(() => underWay.delete(key));
  underWay.set(key, application);
  return application;
}

export default function JobDetails({ route: { params }, navigation }: ScreenProps<'JobDetails'>) {
  const job = useServerData({ name: ['job', params._id], load: (signal) => jobsApi.job(params._id, signal) });
  const apply = useAction(async () => {
    const userId = await currentUserId();
    return userId ? applyOnce(params._id, userId) : navigation.navigate('AuthScreen');
  });

  const actions = (
    <>
      <IconButton icon="heart-outline" label="Save" />
      <IconButton icon="share-social-outline" label="Share" />
    </>
  );
  const footer = (
    <View style={look.bar}>
      <Button title="Apply Now" icon="send" colors={jobColors} loading={apply.busy} onPress={() => void apply.run()} />
    </View>
  );
  return (
    <ScrollScreen title="Job Details" actions={job.data && actions} footer={job.data && footer}>
      <Loaded from={job}>
        {(found) => (found ? <Offer job={found} /> : <EmptyState icon="briefcase-outline" title="No job found." />)}
      </Loaded>
    </ScrollScreen>
  );
}

function Offer({ job }: { job: JobPost }) {
  const age = getTimeAgo(job.createdAt, useNow());
  const facts: [IconName, string][] = [
    ['cash-outline', salaryText(job.monthlysalary[0] ?? 'N/A')],
    ['location-outline', job.companyaddress],
    ['briefcase-outline', t(job.employementtype)],
    ['time-outline', t(job.minimumworkingexperience)],
    ['school-outline', t(job.minimumeducationlevel)],
  ];
  return (
    <View style={styles.body}>
      <View style={styles.names}>
        <UserText accessibilityRole="header" style={styles.title}>
          {job.jobtitle}
        </UserText>
        {job.hidecompany === 'No' && job.companyname ? (
          <UserText style={styles.company}>{job.companyname}</UserText>
        ) : null}
      </View>
      <View style={styles.facts}>
        {facts.map(([icon, fact]) =>
          fact ? (
            <View key={icon} style={styles.fact}>
              <Ionicons name={icon} size={20} color={D.primary} />
              <UserText style={styles.factText}>{fact}</UserText>
            </View>
          ) : null,
        )}
      </View>
      {age ? <Text style={styles.age}>{age}</Text> : null}
      {job.jobdescription ? (
        <View style={styles.names}>
          <Text style={D.font.title}>Job Details</Text>
          <UserText selectable style={styles.description}>
            {job.jobdescription}
          </UserText>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: D.space.lg, padding: D.space.lg, paddingBottom: 40 },
  names: { gap: 6 },
  title: { ...D.font.title, fontSize: 24 },
  company: { ...D.font.name, fontSize: 16, color: D.textSecondary },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    padding: D.space.sm,
    borderRadius: D.radius.lg,
    backgroundColor: D.page,
  },
  fact: { width: '50%', flexDirection: 'row', gap: D.space.sm, padding: D.space.sm },
  factText: { ...D.font.body, flexShrink: 1, fontSize: 14 },
  age: { ...D.font.meta, alignSelf: 'flex-end' },
  description: { ...D.font.body, lineHeight: 22 },
});

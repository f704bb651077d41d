import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { creatorApi, errorMessage } from '#/dodovu/feed/dodovuApi';
import { goTab } from '#/shell/goTab';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { Card, Hint, layout } from '../kit/Card';
import { Chips } from '../kit/Choices';
import { useFreshData } from '../kit/useFreshData';
import { Figures, Section, TopPost } from './Figures';

const windows = { '7': 'Last 7 days', '28': 'Last 28 days', '90': 'Last 90 days' };
const sorts = { views: 'Most viewed', engagement: 'Most engaging', recent: 'Newest' };

export default function ProfessionalDashboard({ navigation }: ScreenProps<'ProfessionalDashboard'>) {
  const [days, setDays] = useState('7');
  const [sort, setSort] = useState('views');
  const load = useFreshData(['analytics', days, sort], async () => {
    const [analytics, { posts }] = await Promise.all([
      creatorApi.analytics(Number(days)),
      creatorApi.analyticsPosts(sort),
    ]);
    return { analytics, posts };
  });
  // While another window or sort loads, the former figures stay, dimmed, so that the page doesn't jump.
  const [shown, setShown] = useState(load.data);
  const loading = load.status === 'loading';
  if (!loading && shown !== load.data) setShown(load.data);
  const openAccount = () => goTab(navigation, 'ProfessionalAccount');

  return (
    <ScrollScreen
      title="Professional dashboard"
      actions={<IconButton icon="settings-outline" label="Account type" onPress={openAccount} />}
      background={D.page}
      contentStyle={layout.page}
      pull={load}
    >
      <Card flush>
        <NavRow
          title="Creator partners"
          subtitle="Earn 70% from ads inside your videos and reels"
          icon="cash-outline"
          iconColor={D.online}
          onPress={() => navigation.navigate('CreatorPartner')}
        />
      </Card>
      <Chips strong labels={windows} value={days} onChange={setDays} />
      {shown ? (
        <View aria-busy={loading} style={[layout.stack, loading && styles.dimmed]}>
          <Figures {...shown.analytics} windowDays={shown.analytics.windowDays ?? Number(days)} />
          <Section>Your posts</Section>
          <Chips strong labels={sorts} value={sort} onChange={setSort} />
          <Card flush={shown.posts.length > 0}>
            {shown.posts.map((post) => (
              <TopPost
                key={post._id}
                {...post}
                onPress={() => navigation.navigate('PostDetail', { postId: post._id })}
              />
            ))}
            {shown.posts.length ? null : <Hint>No published posts yet.</Hint>}
          </Card>
          <Card flush>
            <NavRow
              title="Promote with ads"
              subtitle="Open Ads Manager"
              icon="megaphone-outline"
              iconColor={D.primary}
              onPress={() => navigation.navigate('AdsManager')}
            />
          </Card>
        </View>
      ) : loading ? (
        <Spinner style={layout.grow} />
      ) : (
        <Card>
          <Text style={styles.error}>{errorMessage(load.error)}</Text>
          <Button title="Try again" onPress={load.reload} />
          <Button title="Account type" variant="grey" onPress={openAccount} />
        </Card>
      )}
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  dimmed: { opacity: 0.5 },
  error: { ...D.font.name, textAlign: 'center', marginVertical: D.space.sm },
});

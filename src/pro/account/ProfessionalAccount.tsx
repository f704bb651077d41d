import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { type ScrollView, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import type { CreatorAccount } from '#/dodovu/feed/creatorRecords';
import { goTab } from '#/shell/goTab';
import { Loaded } from '#/ui/Loaded';
import { LoadFailed } from '#/ui/LoadFailed';
import { NavRow } from '#/ui/NavRow';
import { ScrollScreen } from '#/ui/Screen';
import { Card, Disc, Heading, Hint, layout } from '../kit/Card';
import { Choice } from '../kit/Choices';
import { DetailsForm } from './DetailsForm';
import { type Kind, kinds } from './kinds';
import { type Account, useAccount } from './useAccount';

const benefits = [
  ['call-outline', 'Contact buttons on your profile: email, call and website, with your category under your name.'],
  [
    'stats-chart-outline',
    'Professional dashboard: views, reach, impressions and engagement, compared with the previous period.',
  ],
  ['megaphone-outline', 'Grow with ads: promote your posts and track campaigns in Ads Manager.'],
] as const;

const kindOf = ({ accountType }: CreatorAccount) =>
  accountType === 'creator' || accountType === 'business' ? accountType : undefined;

export default function ProfessionalAccount() {
  const state = useAccount();
  const { account, chosen, choose, saving } = state;
  const scroll = useRef<ScrollView>(null);
  return (
    <ScrollScreen
      title={account.data?.professional ? 'Professional account' : 'Account type'}
      background={D.page}
      contentStyle={layout.page}
      scrollView={{ ref: scroll }}
    >
      {account.error ? (
        <LoadFailed title="Your account type could not be loaded." error={account.error} onRetry={account.reload} />
      ) : (
        <Loaded from={account}>
          {(loaded) => (
            <>
              <Current {...loaded} />
              {loaded.professional ? <Tools {...state} current={kindOf(loaded)} /> : <Benefits />}
              {loaded.professional && !chosen ? null : (
                // The form opens below the edge of the screen.
                <View
                  key={chosen ? String(saving) : 'closed'}
                  style={layout.stack}
                  onLayout={({ nativeEvent }) => chosen && scroll.current?.scrollTo({ y: nativeEvent.layout.y })}
                >
                  {saving ? null : (
                    <>
                      <Heading>{loaded.professional ? 'New account type' : 'Choose an account type'}</Heading>
                      {(Object.keys(kinds) as Kind[])
                        .filter((kind) => kind !== loaded.accountType)
                        .map((kind) => (
                          <Choice key={kind} {...kinds[kind]} selected={kind === chosen} onPress={() => choose(kind)} />
                        ))}
                    </>
                  )}
                  {chosen ? <DetailsForm {...state} kind={chosen} /> : null}
                </View>
              )}
            </>
          )}
        </Loaded>
      )}
    </ScrollScreen>
  );
}

function Current(account: CreatorAccount) {
  const kind = kindOf(account);
  const { category } = account.creatorProfile;
  return (
    <Card>
      <View style={layout.beside}>
        <Disc icon={!account.professional ? 'person-outline' : kind ? kinds[kind].icon : 'briefcase-outline'} />
        <View style={layout.grow}>
          <Hint>Current account type</Hint>
          <Text style={D.font.title}>{kind ? kinds[kind].title : 'Personal'}</Text>
          {account.professional && category ? <Hint notranslate>{category}</Hint> : null}
        </View>
      </View>
    </Card>
  );
}

const Benefits = () => (
  <Card title="What a professional account gives you">
    {benefits.map(([icon, text]) => (
      <View key={icon} style={layout.beside}>
        <Ionicons name={icon} size={22} color={D.primary} />
        <Text style={[D.font.body, layout.grow]}>{text}</Text>
      </View>
    ))}
    <Hint>Switching is free and instant. The blue tick is separate: request it from Settings.</Hint>
  </Card>
);

function Tools({ current, choose, busy, switchBack }: Account & { current?: Kind }) {
  const navigation = useNavigation();
  const other = current === 'creator' ? 'business' : 'creator';
  return (
    <Card flush>
      <NavRow
        title="Professional dashboard"
        subtitle="Views, reach, impressions and top posts"
        icon="stats-chart-outline"
        onPress={() => goTab(navigation, 'ProfessionalDashboard')}
      />
      <NavRow
        title="Ads Manager"
        subtitle="Promote posts and manage campaigns"
        icon="megaphone-outline"
        onPress={() => navigation.navigate('AdsManager')}
      />
      <NavRow
        title="Ads billing"
        subtitle="Payment method and invoices"
        icon="card-outline"
        onPress={() => navigation.navigate('AdsBilling')}
      />
      <NavRow
        title="Edit category and contact details"
        subtitle="What shows on your profile"
        icon="create-outline"
        onPress={() => choose(current)}
      />
      <NavRow
        title={`Switch to ${other} account`}
        subtitle="Keeps your category and contact details"
        icon="swap-horizontal-outline"
        onPress={() => choose(other)}
      />
      <NavRow
        title="Switch back to personal"
        icon="person-outline"
        destructive
        end={null}
        disabled={busy}
        onPress={switchBack}
      />
    </Card>
  );
}

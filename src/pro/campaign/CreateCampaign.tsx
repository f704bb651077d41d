import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { EmptyState } from '#/ui/EmptyState';
import { Footer } from '#/ui/Footer';
import { Button } from '#/ui/form/Button';
import { IconButton } from '#/ui/IconButton';
import { Screen, ScrollScreen } from '#/ui/Screen';
import { layout } from '../kit/Card';
import { Waiting } from '../kit/Waiting';
import { AudienceStep, BudgetStep, DestinationStep, DurationStep, GoalStep, PlacementsStep } from './choiceSteps';
import { CreativeStep } from './CreativeStep';
import { type Step, steps } from './draft';
import { EstimateStep, PaymentStep, ReviewStep } from './summarySteps';
import { useWizard, type Wizard } from './useWizard';

const pages: Record<Step, ComponentType<Wizard>> = {
  Goal: GoalStep,
  Creative: CreativeStep,
  Destination: DestinationStep,
  Audience: AudienceStep,
  Placements: PlacementsStep,
  Budget: BudgetStep,
  Duration: DurationStep,
  Estimate: EstimateStep,
  Payment: PaymentStep,
  Review: ReviewStep,
};

export default function CreateCampaign({ route, navigation }: ScreenProps<'AdsCreateCampaign'>) {
  const wizard = useWizard(route.params?.content);
  const { account, promotable, billing, index, step } = wizard;
  const retry = () => [account, promotable, billing].forEach(({ reload }) => void reload());

  if (account.status === 'loading') return <Waiting />;
  if (account.status === 'failed')
    return (
      <ScrollScreen title="Promote" pull={{ refreshing: false, refresh: retry }}>
        <EmptyState
          icon="cloud-offline-outline"
          title="Your advertising account could not be loaded. Pull down to try again."
          action="Try again"
          onAction={retry}
        />
      </ScrollScreen>
    );

  const Page = pages[step];
  return (
    <Screen
      header={
        <View>
          <View style={styles.header}>
            <IconButton icon="arrow-back" label="Back" onPress={index ? wizard.back : () => navigation.goBack()} />
            <View style={layout.grow}>
              <Text accessibilityRole="header" style={D.font.title}>
                {step}
              </Text>
              <Text style={D.font.meta}>{`Step ${index + 1} of ${steps.length}`}</Text>
            </View>
          </View>
          <View style={styles.track}>
            <View style={[styles.progress, { width: `${((index + 1) / steps.length) * 100}%` }]} />
          </View>
        </View>
      }
      footer={
        <Footer>
          <Button
            title={step === 'Review' ? 'Submit for review' : 'Continue'}
            loading={wizard.submitting}
            onPress={wizard.next}
          />
        </Footer>
      }
    >
      <Page {...wizard} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: D.space.lg, minHeight: 56, paddingHorizontal: D.space.lg },
  track: { height: 3, backgroundColor: D.fill },
  progress: { height: 3, backgroundColor: D.primary },
});

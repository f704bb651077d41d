import { StyleSheet, Text, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import { Loaded } from '#/ui/Loaded';
import { ScrollScreen } from '#/ui/Screen';
import { Card, Hint, layout, Warning } from '../kit/Card';
import { Application, Earnings, History, PayoutDetails } from './cards';
import type { PartnerSummary } from './records';
import { usePartner } from './usePartner';

const headings = new Map([
  ['NOT_APPLIED', 'Join the programme'],
  ['PENDING', 'Application under review'],
  ['APPROVED', 'You are a creator partner'],
  ['REJECTED', 'Application needs changes'],
  ['SUSPENDED', 'Partnership paused'],
]);

const mayApply = (status: string) => status === 'NOT_APPLIED' || status === 'REJECTED';

export default function CreatorPartner() {
  const state = usePartner();
  const { summary, error } = state;
  return (
    <ScrollScreen
      title="Creator partners"
      background={D.page}
      contentStyle={layout.page}
      pull={summary}
      // The buttons that can fail lie far down the page: a refusal at its top would go unseen.
      footer={
        error && summary.data ? (
          <View style={styles.refusal}>
            <Warning error text={error} />
          </View>
        ) : null
      }
    >
      <View style={styles.banner}>
        <Text style={[styles.onBanner, styles.motto]}>CREATE. SHARE. EARN.</Text>
        <Text style={[styles.onBanner, styles.promise]}>Your content. Your earnings.</Text>
        <Text style={styles.onBanner}>
          Earn 70% of recognised advertising revenue from paid ads played inside your public videos and reels. The
          platform keeps 30%.
        </Text>
      </View>
      <Loaded
        from={summary}
        failed={
          <Card>
            <Warning error text={error} />
            <Button title="Try again" onPress={summary.reload} />
          </Card>
        }
      >
        {(loaded) => {
          const { status, payouts } = loaded.partner;
          const props = { ...state, ...loaded };
          return (
            <>
              <Standing {...loaded} />
              {mayApply(status) ? <Application {...props} /> : status === 'PENDING' ? null : <Earnings {...props} />}
              {status === 'APPROVED' ? <PayoutDetails {...props} /> : null}
              {payouts.length ? <History {...props} /> : null}
            </>
          );
        }}
      </Loaded>
    </ScrollScreen>
  );
}

function Standing({ partner: { status, reviewNote }, eligibility: { publicVideoCount, eligible } }: PartnerSummary) {
  return (
    <Card title={headings.get(status)}>
      {reviewNote ? <Warning notranslate text={reviewNote} /> : null}
      <Text style={D.font.body}>
        {status === 'APPROVED'
          ? 'Earn when paid ads play inside your eligible public videos and reels.'
          : 'Public account, age 18+, original content, and at least one published public video or reel. Applications are reviewed by our team.'}
      </Text>
      <Hint>
        {`${publicVideoCount} published public video${publicVideoCount === 1 ? '' : 's'}`} ·{' '}
        {!eligible ? 'Check your eligibility' : mayApply(status) ? 'Ready to apply' : 'Eligible content'}
      </Hint>
    </Card>
  );
}

const styles = StyleSheet.create({
  banner: { padding: D.space.xl, gap: D.space.sm, borderRadius: D.radius.lg, backgroundColor: fixedColor('#1459C7') },
  onBanner: { fontSize: 14, lineHeight: 20, color: fixedColor('#FFFFFF') },
  motto: { fontSize: 12, fontWeight: '700', opacity: 0.8 },
  promise: { fontSize: 22, lineHeight: 28, fontWeight: '800' },
  refusal: { padding: D.space.sm, backgroundColor: D.surface },
});

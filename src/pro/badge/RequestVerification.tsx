import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DodovuPalette as D } from '#/core/theme/palette';
import { Button } from '#/ui/form/Button';
import type { IconName } from '#/ui/IconButton';
import { LoadFailed } from '#/ui/LoadFailed';
import { ScrollScreen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { UserText } from '#/ui/UserText';
import { AMBER, Card, Disc, layout } from '../kit/Card';
import { dateOf } from '../kit/format';
import { BadgeForm } from './BadgeForm';
import { type BadgeRequest, useBadgeRequest } from './useBadgeRequest';

export default function RequestVerification() {
  const badge = useBadgeRequest();
  const { load, status, resubmitting } = badge;
  return (
    <ScrollScreen title="Request verification" background={D.page} contentStyle={layout.page}>
      {load.fetching || load.status === 'loading' ? (
        <Spinner style={layout.grow} />
      ) : load.error ? (
        <LoadFailed title="Your verification status could not be loaded." error={load.error} onRetry={load.reload} />
      ) : (
        <>
          <Standing {...badge} />
          {status === 'none' || (status === 'rejected' && resubmitting) ? <BadgeForm {...badge} /> : null}
        </>
      )}
    </ScrollScreen>
  );
}

function Standing({ status, request, busy, withdraw, resubmitting, setResubmitting }: BadgeRequest) {
  const sentOn = dateOf(request?.submittedAt);
  if (status === 'approved')
    return (
      <StatusCard icon="checkmark-circle" title="Your account is verified">
        <Text style={styles.text}>The blue tick shows next to your name across the app.</Text>
      </StatusCard>
    );
  if (status === 'pending')
    return (
      <StatusCard icon="time-outline" color={AMBER} title="Request under review">
        <Text
          style={styles.text}
        >{`We will let you know when a decision is made.${sentOn && ` Sent ${sentOn}.`}`}</Text>
        <Button title="Withdraw request" variant="grey" disabled={busy} onPress={withdraw} />
      </StatusCard>
    );
  if (status === 'rejected')
    return (
      <StatusCard icon="close-circle" color={D.danger} title="Request not approved">
        {request?.reviewNote ? (
          <View>
            <Text style={styles.text}>Reason:</Text>
            <UserText style={[styles.text, { color: D.text }]}>{request.reviewNote}</UserText>
          </View>
        ) : (
          <Text style={styles.text}>No reason was given.</Text>
        )}
        {resubmitting ? null : <Button title="Update and resubmit" onPress={() => setResubmitting(true)} />}
      </StatusCard>
    );
  return (
    <StatusCard icon="shield-checkmark-outline" title="Get the blue tick">
      <Text style={styles.text}>
        A verified badge shows people that this account is the authentic presence of the person, brand or organisation
        it represents. Our team reviews every request.
      </Text>
    </StatusCard>
  );
}

const StatusCard = ({
  title,
  children,
  ...disc
}: PropsWithChildren<{ icon: IconName; color?: string; title: string }>) => (
  <Card>
    <View style={styles.top}>
      <Disc {...disc} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    </View>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: D.space.md },
  title: { ...D.font.title, fontSize: 20, textAlign: 'center' },
  text: { ...D.font.body, color: D.textSecondary, textAlign: 'center' },
});

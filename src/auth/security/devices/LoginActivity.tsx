import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { DodovuPalette as D } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { AlertText } from '#/ui/AlertText';
import { Spinner } from '#/ui/Spinner';
import { AuthPage } from '../../kit/AuthPage';
import { C } from '../../kit/colors';
import { Button, Heading } from '../../kit/kit';
import { DeviceRow } from './DeviceRow';
import { signOutDevice } from './devicesApi';
import type { DeviceSession, LoginRecord } from './records';
import { when } from './times';
import { useLoginActivity } from './useLoginActivity';
import { useSignOut } from './useSignOut';

/** Where the account is signed in, and the recent sign-ins. */
export default function LoginActivity({ navigation }: ScreenProps<'LoginActivity'>) {
  const { activity, fetching, error, reload, more, moreError } = useLoginActivity();
  const signingOut = useSignOut(reload);
  const signOut = ({ sid, deviceName }: DeviceSession) =>
    signingOut.confirmAndRun(
      () => signOutDevice(sid),
      'Sign out this device?',
      `${deviceName} will be signed out.`,
      'Sign out',
    );

  return (
    <AuthPage onBack={navigation.goBack}>
      <Heading title="Login activity" subtitle="Where your account is signed in, and recent sign-ins." />
      {error ? (
        <View style={styles.failed}>
          <AlertText style={styles.error}>{error}</AlertText>
          <Button title="Retry" variant="outline" onPress={() => void reload()} />
        </View>
      ) : null}

      <Text accessibilityRole="header" style={styles.section}>
        Where you&apos;re signed in
      </Text>
      {fetching && !activity ? <Spinner style={styles.loading} color={C.blue} /> : null}
      {activity?.devices.map((device) => (
        <DeviceRow
          key={device.sid}
          device={device}
          icon={iconFor(device.platform)}
          busy={signingOut.busy}
          onSignOut={signOut}
        >
          <Text style={styles.line}>{`Last active ${when(device.lastActiveAt)}`}</Text>
        </DeviceRow>
      ))}
      {activity?.devices.length === 0 ? (
        <Text style={styles.empty}>Sign out and back in to see this phone listed here.</Text>
      ) : null}
      <Button
        title="Linked devices"
        variant="outline"
        onPress={() => navigation.navigate('LinkedDevices')}
        style={styles.button}
      />

      {activity ? (
        <Text accessibilityRole="header" style={styles.section}>
          Recent sign-ins
        </Text>
      ) : null}
      {activity?.history.map((record) => (
        <SignIn key={record._id} record={record} />
      ))}
      {activity?.history.length === 0 ? <Text style={styles.empty}>No sign-ins recorded yet.</Text> : null}
      {moreError ? <AlertText style={styles.error}>{moreError}</AlertText> : null}
      {activity && activity.history.length < activity.total ? (
        <Button
          title="Load more"
          variant="outline"
          loading={more.busy}
          disabled={fetching}
          onPress={more.run}
          style={styles.button}
        />
      ) : null}
    </AuthPage>
  );
}

const iconFor = (platform: string) =>
  /web/i.test(platform) && !/ios|iphone/i.test(platform) ? 'laptop-outline' : 'phone-portrait-outline';

const methods: Record<string, string> = { linked: 'Linked from another phone', google: 'Google' };

function SignIn({ record }: { record: LoginRecord }) {
  return (
    <View style={styles.signIn}>
      <Ionicons name={iconFor(record.platform)} size={18} color={C.sub} style={styles.icon} />
      <View style={styles.texts}>
        <Text notranslate numberOfLines={1} style={styles.name}>
          {record.deviceName}
        </Text>
        <Text notranslate numberOfLines={2} style={styles.line}>
          {[when(record.createdAt), record.location].filter(Boolean).join(' · ')}
        </Text>
        <Text
          notranslate
          style={styles.line}
        >{`${t(methods[record.method] ?? 'Password')}${record.isNewDevice ? ` · ${t('new device')}` : ''}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  failed: { gap: D.space.md, marginBottom: D.space.md },
  error: { fontSize: 15, lineHeight: 21, color: C.error },
  loading: { padding: D.space.lg },
  section: { ...D.font.title, color: C.text, marginTop: D.space.md, marginBottom: D.space.xs },
  empty: { fontSize: 15, lineHeight: 21, color: C.sub, paddingVertical: D.space.sm },
  line: { fontSize: 13, lineHeight: 18, color: C.sub },
  button: { marginVertical: D.space.md },
  signIn: { flexDirection: 'row', gap: D.space.md, paddingVertical: 10 },
  icon: { width: 44, textAlign: 'center', marginTop: 1 },
  texts: { flex: 1, gap: 1 },
  name: { ...D.font.name, color: C.text },
});

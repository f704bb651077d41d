import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { ScreenProps } from '#/core/navigation/route';
import { serverMessage } from '#/core/net/errors';
import { useUser } from '#/core/session/UserProvider';
import { useAction } from '#/core/useAction';
import { t } from '#/i18n/t';
import { Spinner } from '#/ui/Spinner';
import { AuthPage } from '../../kit/AuthPage';
import { C } from '../../kit/colors';
import { Button, Heading } from '../../kit/kit';
import { DeviceRow } from './DeviceRow';
import { deviceSessions, loginHistory, signOutDevice } from './devicesApi';
import type { DeviceSession, LoginRecord } from './records';
import { when } from './times';
import { useSignOut } from './useSignOut';

const NOT_LOADED = 'Could not load sign-in activity';

/** Both lists, or neither. */
async function loadActivity() {
  const [recent, devices] = await Promise.all([loginHistory(1), deviceSessions()]);
  return { ...recent, devices };
}
type Activity = Awaited<ReturnType<typeof loadActivity>>;

/** Where the account is signed in, and the recent sign-ins. */
export default function LoginActivity({ navigation }: ScreenProps<'LoginActivity'>) {
  const { user } = useUser();
  const client = useQueryClient();
  const queryKey = [user?._id ?? '', 'login-activity'];
  const {
    data: activity,
    error,
    isFetching,
    refetch,
  } = useQuery({ queryKey, queryFn: loadActivity, enabled: useIsFocused() });
  const [moreError, setMoreError] = useState('');

  const more = useAction(
    async () => {
      if (!activity) return;
      setMoreError('');
      const next = await loginHistory(activity.page + 1);
      const known = new Set(activity.history.map((record) => record._id));
      const history = [...activity.history, ...next.history.filter((record) => !known.has(record._id))];
      // Loaded anew meanwhile: this page belongs to the former list.
      client.setQueryData<Activity>(queryKey, (now) => (now === activity ? { ...activity, ...next, history } : now));
    },
    (failure) => setMoreError(serverMessage(failure, NOT_LOADED)),
  );

  const signingOut = useSignOut(refetch);
  const signOut = ({ sid, deviceName }: DeviceSession) =>
    signingOut.ask(() => signOutDevice(sid), 'Sign out this device?', `${deviceName} will be signed out.`, 'Sign out');

  return (
    <AuthPage onBack={navigation.goBack}>
      <Heading title="Login activity" subtitle="Where your account is signed in, and recent sign-ins." />
      {error && !isFetching ? (
        <View style={styles.failed}>
          <Text accessibilityRole="alert" style={styles.error}>
            {serverMessage(error, NOT_LOADED)}
          </Text>
          <Button title="Retry" variant="outline" onPress={() => void refetch()} />
        </View>
      ) : null}

      <Text accessibilityRole="header" style={styles.section}>
        Where you&apos;re signed in
      </Text>
      {isFetching && !activity ? <Spinner style={styles.loading} color={C.blue} /> : null}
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
      {moreError ? (
        <Text accessibilityRole="alert" style={styles.error}>
          {moreError}
        </Text>
      ) : null}
      {activity && activity.history.length < activity.total ? (
        <Button
          title="Load more"
          variant="outline"
          loading={more.busy}
          disabled={isFetching}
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
        <Text notranslate style={styles.line}>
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
  failed: { gap: 12, marginBottom: 12 },
  error: { fontSize: 15, lineHeight: 21, color: C.error },
  loading: { padding: 16 },
  section: { fontSize: 17, fontWeight: '700', color: C.text, marginTop: 12, marginBottom: 4 },
  empty: { fontSize: 15, lineHeight: 21, color: C.sub, paddingVertical: 8 },
  line: { fontSize: 13, lineHeight: 18, color: C.sub },
  button: { marginVertical: 12 },
  signIn: { flexDirection: 'row', gap: 12, paddingVertical: 10 },
  icon: { width: 44, textAlign: 'center', marginTop: 1 },
  texts: { flex: 1, gap: 1 },
  name: { fontSize: 15, fontWeight: '600', color: C.text },
});

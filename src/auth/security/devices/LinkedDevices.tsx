import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { serverMessage } from '#/core/net/errors';
import { alert } from '#/core/tell';
import { DodovuPalette as D } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { useNow } from '#/core/useNow';
import { useServerData } from '#/core/useServerData';
import { AlertText } from '#/ui/AlertText';
import { Button } from '#/ui/form/Button';
import { formColors } from '#/ui/form/colors';
import { ScrollScreen } from '#/ui/Screen';
import { Spinner } from '#/ui/Spinner';
import { requestLinkCode } from '../link/linkApi';
import type { LinkCode } from '../link/linkCode';
import { alertNoCode, LinkSheet } from '../link/LinkSheet';
import { DeviceRow } from './DeviceRow';
import { deviceSessions, signOutDevice, signOutOthers } from './devicesApi';
import type { DeviceSession } from './records';
import { ago } from './times';
import { useSignOut } from './useSignOut';

/** Where the account is signed in, and the way to sign in on another phone. */
export default function LinkedDevices() {
  const [link, setLink] = useState<{ code: LinkCode; open: boolean }>();
  const {
    data: devices,
    status,
    error,
    reload,
  } = useServerData({ name: ['devices'], load: deviceSessions, enabled: useIsFocused() });
  const now = useNow();

  const opening = useAction(async () => setLink({ code: await requestLinkCode(), open: true }), alertNoCode);
  const closeLink = () => setLink((shown) => shown && { ...shown, open: false });

  const signingOut = useSignOut(reload);
  const signOut = ({ sid, deviceName }: DeviceSession) =>
    signingOut.confirmAndRun(
      () => signOutDevice(sid),
      'Sign out this device?',
      `${deviceName} will be signed out of your account.`,
      'Sign out',
    );
  const signOutAll = () =>
    signingOut.confirmAndRun(
      signOutOthers,
      'Sign out all other devices?',
      'Only this phone will stay signed in.',
      'Sign out others',
    );

  return (
    <ScrollScreen contentStyle={styles.content} pull={{ refreshing: false, refresh: reload }}>
      <View style={styles.intro}>
        <View style={styles.disc}>
          <Ionicons name="laptop-outline" size={40} color={D.primary} />
          <Ionicons name="phone-portrait-outline" size={26} color={D.primary} />
        </View>
        <Text accessibilityRole="header" style={styles.title}>
          Use your account on another phone
        </Text>
        <Text style={styles.text}>
          Link a phone and it stays signed in alongside this one. On the new phone, tap “Link to an account on another
          phone” on the log-in screen.
        </Text>
        <Button title="Link a device" loading={opening.busy} onPress={opening.run} style={styles.wide} />
      </View>
      <Text accessibilityRole="header" style={styles.section}>
        Signed-in devices
      </Text>
      {status === 'loading' ? <Spinner style={styles.loading} /> : null}
      {error ? (
        <Pressable accessibilityRole="button" onPress={() => void reload()}>
          <AlertText style={styles.error}>
            {`${serverMessage(error, 'Could not load your devices.')} Tap to retry.`}
          </AlertText>
        </Pressable>
      ) : null}
      {devices?.map((device) => (
        <DeviceRow
          key={device.sid}
          device={device}
          icon={/web/i.test(device.platform) ? 'laptop-outline' : 'phone-portrait-outline'}
          busy={signingOut.busy}
          onSignOut={signOut}
        >
          <Text style={D.font.meta}>{ago(device.lastActiveAt, now)}</Text>
        </DeviceRow>
      ))}
      {devices?.length === 0 && !error ? (
        <Text style={styles.text}>Sign out and back in on this phone to see your devices here.</Text>
      ) : null}
      {devices?.some((device) => !device.current) ? (
        <Button
          title="Sign out all other devices"
          variant="outline"
          colors={{ ...formColors, accent: D.danger }}
          loading={signingOut.busy}
          onPress={signOutAll}
          style={styles.others}
        />
      ) : null}
      <LinkSheet
        code={link?.code}
        visible={link?.open ?? false}
        onClose={closeLink}
        onLinked={() => {
          closeLink();
          void reload();
          alert('Device linked', 'Your other phone is now signed in to this account.');
        }}
      />
    </ScrollScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: D.space.lg, paddingBottom: 32 },
  intro: { alignItems: 'center', gap: 10, paddingVertical: D.space.xxl },
  disc: {
    flexDirection: 'row',
    width: 92,
    height: 92,
    borderRadius: 46,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: D.primarySoft,
  },
  title: { ...D.font.title, fontSize: 20, textAlign: 'center', marginTop: 6 },
  text: { ...D.font.body, color: D.textSecondary, textAlign: 'center', maxWidth: 400, alignSelf: 'center' },
  wide: { alignSelf: 'stretch', marginTop: 10 },
  section: { ...D.font.title, marginTop: D.space.sm, marginBottom: D.space.xs },
  loading: { padding: D.space.xxl },
  error: { ...D.font.body, color: D.danger, paddingVertical: D.space.md },
  others: { marginTop: D.space.xl },
});

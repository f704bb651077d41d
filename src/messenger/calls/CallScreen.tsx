import { Image } from 'expo-image';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { mediaUrl } from '#/core/media/mediaUrl';
import type { ScreenProps } from '#/core/navigation/route';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { AboveModals } from '#/platform/AboveModals';
import { LocalPicture, RemotePicture } from '#/platform/rtc';
import { useCovered } from '#/platform/useCovered';
import { AlertText } from '#/ui/AlertText';
import { Avatar } from '#/ui/Avatar';
import { ToastHost } from '#/ui/ToastHost';
import { UserText } from '#/ui/UserText';
import { CallControls } from './CallControls';
import { CallTimer } from './CallTimer';
import { useCall } from './useCall';

export default function CallScreen(props: ScreenProps<'CallScreen'>) {
  const page = useCall(props);
  const covered = useCovered();
  return (
    <View style={styles.ground}>
      <AboveModals>
        <Page {...page} />
        {covered ? null : <ToastHost />}
      </AboveModals>
    </View>
  );
}

function Page({ call, state }: ReturnType<typeof useCall>) {
  const { phase, status, remoteUid, since, camera, joined } = state;
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const name = call.peer.name || t('Unknown');
  const backdrop = mediaUrl(call.peer.image);
  const talking = phase === 'ongoing' && since !== undefined;
  const top = insets.top + V.space.lg;

  return (
    <View style={[styles.page, { paddingBottom: insets.bottom + V.space.xl }]}>
      {call.video && talking && remoteUid !== undefined ? (
        <>
          <RemotePicture uid={remoteUid} style={StyleSheet.absoluteFill} />
          <View style={[styles.corner, { top }]}>
            <UserText role="heading" numberOfLines={2} style={styles.smallName}>
              {name}
            </UserText>
            <CallTimer since={since} style={V.font.body} />
          </View>
        </>
      ) : (
        <>
          {backdrop ? <Image source={{ uri: backdrop }} blurRadius={60} style={styles.backdrop} /> : null}
          <View style={styles.middle}>
            <View style={styles.halo}>
              <Avatar image={call.peer.image} size={Math.min(132, height / 6)} />
            </View>
            <UserText role="heading" numberOfLines={2} style={styles.name}>
              {name}
            </UserText>
            {talking ? (
              <CallTimer since={since} style={styles.status} />
            ) : (
              <AlertText role="status" style={styles.status}>
                {status}
              </AlertText>
            )}
            <Text style={styles.kind}>{call.video ? 'Video call' : 'Voice call'}</Text>
          </View>
        </>
      )}
      {camera && joined && phase !== 'ended' ? <LocalPicture style={[styles.own, { top }]} /> : null}
      <CallControls call={call} state={state} />
    </View>
  );
}

const OWN_WIDTH = 96;
const GROUND = '#0E1116';

const styles = StyleSheet.create({
  ground: { flex: 1, backgroundColor: GROUND },
  page: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', backgroundColor: GROUND },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.3 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: V.space.sm, paddingHorizontal: 32 },
  halo: { padding: V.space.sm, marginBottom: V.space.md, borderRadius: V.radius.pill, backgroundColor: V.glass },
  name: { fontSize: 26, fontWeight: '700', color: V.text, textAlign: 'center' },
  status: { fontSize: 17, color: V.text, textAlign: 'center' },
  kind: { ...V.font.body, color: V.textSecondary },
  corner: {
    position: 'absolute',
    start: V.space.lg,
    maxWidth: '55%',
    alignItems: 'flex-start',
    paddingHorizontal: V.space.md,
    paddingVertical: V.space.sm,
    borderRadius: V.radius.lg,
    backgroundColor: V.scrim,
  },
  smallName: { ...V.font.name, fontSize: 17 },
  own: {
    position: 'absolute',
    end: V.space.lg,
    width: OWN_WIDTH,
    height: OWN_WIDTH * 1.5,
    borderRadius: V.radius.lg,
    backgroundColor: V.surface,
  },
});

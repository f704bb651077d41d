import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';
import { confirm } from '#/core/tell';
import { VideoPalette as V } from '#/core/theme/palette';
import { useAction } from '#/core/useAction';
import { t } from '#/i18n/t';
import { LocalPicture } from '#/platform/rtc';

/** The co-host's own camera; a press leads off the stage. */
export function OwnTile({ onStop }: { onStop: () => void }) {
  const confirmStopCoHosting = async () => {
    if (await confirm('Stop co-hosting?', 'Your camera will leave the live.', 'Stop')) onStop();
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t('Stop co-hosting?')}
      onPress={confirmStopCoHosting}
      style={[styles.tile, styles.own]}
    >
      <LocalPicture style={StyleSheet.absoluteFill} />
    </Pressable>
  );
}

export function RequestTile({ onRequest }: { onRequest: () => Promise<void> }) {
  const { run, busy } = useAction(onRequest);
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={t('Request')} onPress={() => run()} style={styles.tile}>
      {busy ? <ActivityIndicator color={V.text} /> : <Ionicons name="videocam" size={22} color={V.text} />}
      <Text numberOfLines={1} style={styles.label}>
        Request
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: V.radius.md,
    borderWidth: 1,
    borderColor: V.glass,
  },
  own: { borderWidth: 2, borderColor: V.accent },
  label: { ...V.font.railCount, lineHeight: 18, maxWidth: '100%' },
});

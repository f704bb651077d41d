import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { CameraView } from '#/platform/camera';
import { givesWay, takesPlace } from '#/ui/doubleTap';
import { IconButton } from '#/ui/IconButton';
import { Pill } from '../canvas/Pill';
import { CameraIcon } from './CameraIcon';
import { ModalSelector } from './ModalSelector';
import { MODES, type useReelCamera } from './useReelCamera';

const round = { disc: 48, color: V.text, fill: V.chip };

/** The camera's picture and what takes it. */
export function Viewfinder({ camera }: { camera: ReturnType<typeof useReelCamera> }) {
  const { bottom } = useSafeAreaInsets();
  const { selectedMode, setSelectedMode, capture, pick } = camera;
  const { view, problem, ready, recording, seconds, flip, retry } = camera.recorder;
  return (
    <View style={styles.whole}>
      {view ? <CameraView {...view} /> : null}
      {problem ? <Ionicons name="videocam-off-outline" size={48} color={V.textTertiary} /> : null}
      {problem?.kind === 'failed' ? <Pill title="Try again" onPress={retry} /> : null}
      <ModalSelector modes={MODES} selectedMode={selectedMode} onSelect={setSelectedMode} />
      <View style={[styles.footer, { bottom: bottom + 20 }]}>
        <IconButton {...round} icon="image-outline" label="Gallery" disabled={recording} onPress={pick} />
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t(
            recording ? 'Stop recording' : selectedMode === 'Photo' ? 'Take photo' : 'Record video',
          )}
          disabled={!ready}
          onPress={recording ? takesPlace(capture) : givesWay(capture)}
          style={[styles.frame, !ready && { opacity: 0.4 }]}
        >
          {recording ? <CameraIcon /> : <View style={styles.square} />}
        </Pressable>
        <IconButton {...round} icon="sync" label="Flip camera" disabled={recording} onPress={flip} />
      </View>
      {recording ? (
        <Text role="timer" style={[styles.counter, { bottom: bottom + 4 }]}>
          {`${seconds}s`} / {selectedMode}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: V.space.lg },
  footer: {
    position: 'absolute',
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  frame: {
    width: 64,
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    borderWidth: 4,
    borderColor: fixedColor('#FFFFFF'),
  },
  square: { width: 34, height: 34, borderRadius: 11, backgroundColor: V.accent },
  counter: {
    position: 'absolute',
    ...V.font.railCount,
    ...V.textShadow,
    lineHeight: 15,
    fontVariant: ['tabular-nums'],
  },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { openAppSettings } from '#/core/links';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { CameraView } from '#/platform/camera';
import type { CameraProblem } from '#/platform/cameraSession';
import { direction } from '#/platform/direction';
import { UserText } from '#/ui/UserText';
import { Hint, StoryFrame, Tool } from './StoryFrame';
import type { useStoryCamera } from './useStoryCamera';

/** Milliseconds after which a press is a hold. */
const HOLD = 250;
const RED = '#FF3B30';
const WHITE = fixedColor('#FFFFFF');

interface StoryCameraProps {
  camera: ReturnType<typeof useStoryCamera>;
  onText: () => void;
  onClose: () => void;
}

export function StoryCamera({ camera, onText, onClose }: StoryCameraProps) {
  const { view, problem, ready, recording, seconds, busy } = camera;
  return (
    <StoryFrame
      locked={recording}
      onClose={onClose}
      footer={
        <>
          <Text style={styles.mode}>STORY</Text>
          <Hint>Tap for a photo. Hold for a video. Edit, add text and music after.</Hint>
        </>
      }
    >
      {view ? <CameraView {...view} /> : null}
      {problem ? <NoPicture {...problem} /> : null}
      {recording ? <UserText style={styles.badge}>{`REC  0:${String(seconds).padStart(2, '0')}`}</UserText> : null}
      <View style={styles.controls}>
        <View style={styles.side}>
          <Tool
            title="Gallery"
            label="Choose photo or video"
            icon="images-outline"
            disabled={busy}
            onPress={camera.pick}
          />
          <Tool title="Text" label="Create text story" disabled={busy} onPress={onText} />
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('Take photo. Hold to record video')}
          disabled={!ready}
          delayLongPress={HOLD}
          // A finger that slides off hasn't let go.
          pressRetentionOffset={2000}
          onPress={camera.capture}
          onLongPress={camera.record}
          onPressOut={camera.stop}
          style={[styles.ring, recording && { borderColor: RED }, !ready && { opacity: 0.4 }]}
        >
          <View pointerEvents="none" style={recording ? styles.square : styles.circle} />
        </Pressable>
        <View style={styles.side}>
          <Tool title="Flip" label="Flip camera" icon="camera-reverse-outline" disabled={busy} onPress={camera.flip} />
        </View>
      </View>
    </StoryFrame>
  );
}

const NoPicture = ({ kind, message }: CameraProblem) => (
  <View style={styles.problem}>
    <Ionicons name="camera-outline" size={48} color={V.textTertiary} />
    {kind === 'refused' ? (
      <>
        <Text style={styles.reason}>Allow camera access to capture a story.</Text>
        <Pressable accessibilityRole="link" onPress={openAppSettings}>
          <Text style={styles.link}>Open settings</Text>
        </Pressable>
      </>
    ) : (
      <Text style={styles.reason}>
        {(kind === 'failed' && message) || 'Camera unavailable. Choose a photo or video below.'}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  // Arabic letters hold together.
  mode: { ...V.font.name, letterSpacing: direction.isRTL ? 0 : 3 },
  problem: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: V.space.md, padding: 32 },
  reason: { ...V.font.body, color: V.textSecondary, textAlign: 'center' },
  link: { ...V.font.name, padding: V.space.sm, color: '#4DA3FF' },
  badge: {
    ...V.font.name,
    position: 'absolute',
    top: 20,
    alignSelf: 'center',
    overflow: 'hidden',
    paddingHorizontal: V.space.md,
    paddingVertical: V.space.xs,
    borderRadius: 14,
    backgroundColor: RED,
    fontVariant: ['tabular-nums'],
  },
  controls: { position: 'absolute', bottom: V.space.xl, width: '100%', flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, flexDirection: 'row', justifyContent: 'space-evenly', paddingTop: V.space.lg },
  ring: {
    width: 82,
    height: 82,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 41,
    borderWidth: 5,
    borderColor: WHITE,
    ...({ touchAction: 'none' } as object),
  },
  circle: { width: 64, height: 64, borderRadius: 32, backgroundColor: WHITE },
  square: { width: 30, height: 30, borderRadius: 7, backgroundColor: RED },
});

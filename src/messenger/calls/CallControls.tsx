import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { keyboard } from '#/platform/keyboard';
import { giveWay, takesPlace } from '#/ui/doubleTap';
import { IconButton, type IconName } from '#/ui/IconButton';
import type { Call, CallState } from './call';

const RED = '#F0343F';
const GREEN = '#25B35B';
const SIZE = 56;

interface ToggleProps {
  icon: IconName;
  label: string;
  /** Away from how a call usually is. */
  highlighted: boolean;
  onPress: () => void;
}

function Toggle({ icon, label, highlighted, onPress }: ToggleProps) {
  return (
    <Pressable
      role="button"
      aria-label={t(label)}
      aria-selected={highlighted}
      onPress={onPress}
      style={({ pressed }) => [styles.toggle, highlighted && styles.highlighted, pressed && { opacity: 0.6 }]}
    >
      <Ionicons name={icon} size={26} color={highlighted ? fixedColor('#111111') : V.text} />
    </Pressable>
  );
}

export function CallControls({
  call,
  state: { phase, microphone, camera, speaker },
}: {
  call: Call;
  state: CallState;
}) {
  const round = { color: V.text, disc: SIZE, size: 26 };
  const ringing = phase === 'ringing';
  useEffect(() => {
    // A press that was meant for what lay here before must neither take a call nor end it.
    giveWay();
    // Whoever was typing when it began to ring still has a finger on the way to the keys.
    return ringing ? keyboard.listen(giveWay) : undefined;
  }, [ringing]);
  if (ringing) {
    const large = { ...round, disc: 72, size: 32 };
    return (
      <View style={styles.choice}>
        <View style={styles.captioned}>
          <IconButton {...large} icon="close" label="End call" fill={RED} onPress={takesPlace(call.hangUp)} />
          <Text aria-hidden style={styles.caption}>
            Decline
          </Text>
        </View>
        <View style={styles.captioned}>
          <IconButton
            {...large}
            icon={call.video ? 'videocam' : 'call'}
            label="Answer call"
            fill={GREEN}
            onPress={takesPlace(call.answer)}
          />
          <Text aria-hidden style={styles.caption}>
            Answer
          </Text>
        </View>
      </View>
    );
  }
  return (
    <View style={[styles.bar, phase === 'ended' && styles.over]}>
      <Toggle
        icon={microphone ? 'mic' : 'mic-off'}
        label="Toggle microphone"
        highlighted={!microphone}
        onPress={() => call.toggle('microphone')}
      />
      {call.video ? (
        <>
          <Toggle
            icon={camera ? 'videocam' : 'videocam-off'}
            label="Toggle camera"
            highlighted={!camera}
            onPress={() => call.toggle('camera')}
          />
          <IconButton
            {...round}
            icon="camera-reverse"
            label="Switch camera"
            fill={V.glass}
            onPress={call.switchCamera}
          />
        </>
      ) : (
        <Toggle
          icon="volume-high"
          label="Toggle speaker"
          highlighted={speaker}
          onPress={() => call.toggle('speaker')}
        />
      )}
      <IconButton
        {...round}
        icon="call"
        label="End call"
        fill={RED}
        onPress={takesPlace(call.hangUp)}
        style={styles.turned}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', justifyContent: 'center', gap: 96, paddingBottom: V.space.xl },
  captioned: { alignItems: 'center', gap: V.space.sm },
  caption: { ...V.font.body, color: V.textSecondary },
  bar: {
    flexDirection: 'row',
    alignSelf: 'center',
    gap: V.space.lg,
    padding: V.space.md,
    borderRadius: V.radius.pill,
    backgroundColor: V.scrimStrong,
  },
  over: { opacity: 0.5 },
  toggle: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.glass,
  },
  highlighted: { backgroundColor: fixedColor('#FFFFFF') },
  turned: { transform: [{ rotate: '135deg' }] },
});

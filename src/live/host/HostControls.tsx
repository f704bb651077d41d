import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import type { IconName } from '#/ui/IconButton';

export const CONTROLS_WIDTH = 68;

interface HostControlsProps {
  micOn: boolean;
  onFlip: () => void;
  onMic: () => void;
  onInvite: () => void;
  onShare: () => void;
  onCopy: () => void;
}

export const HostControls = ({ micOn, onFlip, onMic, onInvite, onShare, onCopy }: HostControlsProps) => (
  <View pointerEvents="box-none" style={styles.rail}>
    <Control icon="camera-reverse-outline" label="Flip" onPress={onFlip} />
    <Control
      icon={micOn ? 'mic-outline' : 'mic-off-outline'}
      label={micOn ? 'Mute' : 'Unmute'}
      active={!micOn}
      onPress={onMic}
    />
    <Control icon="person-add-outline" label="Invite" onPress={onInvite} />
    <Control icon="share-social-outline" label="Share" onPress={onShare} />
    <Control icon="link-outline" label="Copy link" onPress={onCopy} />
  </View>
);

interface ControlProps {
  icon: IconName;
  label: string;
  active?: boolean;
  onPress: () => void;
}

const Control = ({ icon, label, active, onPress }: ControlProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t(label)}
    hitSlop={6}
    onPress={onPress}
    style={({ pressed }) => [styles.control, pressed && styles.pressed]}
  >
    <View style={[styles.disc, active && styles.active]}>
      <Ionicons name={icon} size={22} color={V.text} />
    </View>
    <Text numberOfLines={1} maxFontSizeMultiplier={1.1} style={styles.label}>
      {label}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  rail: { position: 'absolute', top: V.space.md, end: 0, width: CONTROLS_WIDTH, gap: V.space.md },
  control: { alignItems: 'center', gap: 2 },
  pressed: { opacity: 0.6 },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.scrimStrong,
  },
  active: { backgroundColor: V.accent },
  label: { ...V.font.railCount, ...V.textShadow, fontSize: 11, lineHeight: 16, maxWidth: '100%' },
});

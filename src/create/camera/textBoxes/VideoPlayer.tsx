import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useInFront } from '#/core/inFront';
import { VideoPalette as V } from '#/core/theme/palette';
import { asVerb } from '#/i18n/t';
import { Video } from '#/platform/Video';
import { IconButton, type IconName } from '#/ui/IconButton';

interface VideoPlayerProps {
  videoUri: string;
  /** The publish sheet lies over it. */
  covered: boolean;
  onDelete: () => void;
  onPost: () => void;
}

/** A clip on the whole screen, to be posted or thrown away. */
export function VideoPlayer({ videoUri, covered, onDelete, onPost }: VideoPlayerProps) {
  const insets = useSafeAreaInsets();
  const [paused, setPaused] = useState(true);
  const [muted, setMuted] = useState(false);
  const inFront = useInFront();
  return (
    <View style={styles.whole}>
      <Video
        source={{ uri: videoUri }}
        repeat
        paused={paused || covered || !inFront}
        muted={muted}
        onPause={() => setPaused(true)}
        style={StyleSheet.absoluteFill}
      />
      <IconButton
        icon={paused ? 'play' : 'pause'}
        label={paused ? 'Play' : 'Pause'}
        size={40}
        color={V.text}
        disc={72}
        fill={V.chip}
        onPress={() => setPaused(!paused)}
      />
      <View style={[styles.actions, { bottom: insets.bottom + 20 }]}>
        <Action icon="trash-outline" label="Delete" onPress={onDelete} />
        <Action
          icon={muted ? 'volume-mute' : 'volume-high'}
          label={muted ? 'Muted' : 'Unmuted'}
          onPress={() => setMuted(!muted)}
        />
        <Action icon="cloud-upload-outline" label={asVerb('Post')} fill={V.accent} onPress={onPost} />
      </View>
    </View>
  );
}

interface ActionProps {
  icon: IconName;
  label: string;
  fill?: string;
  onPress: () => void;
}

const Action = ({ icon, label, fill = V.scrimStrong, onPress }: ActionProps) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={[styles.action, { backgroundColor: fill }]}>
    <Ionicons name={icon} size={22} color={V.text} />
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: V.background },
  actions: { position: 'absolute', start: 0, end: 0, flexDirection: 'row', justifyContent: 'space-evenly' },
  action: { minWidth: 80, alignItems: 'center', gap: 2, padding: V.space.sm, borderRadius: V.radius.lg },
  label: { ...V.font.meta, ...V.textShadow, color: V.text },
});

import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useInFront } from '#/core/inFront';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Video, type VideoHandle } from '#/platform/Video';

interface PreviewProps {
  uri: string;
  /** A sheet lies over it. */
  covered?: boolean;
  /** Gives it its height. */
  style: StyleProp<ViewStyle>;
}

/** A template's video, with sound, that plays once at a tap. */
export function Preview({ uri, covered, style }: PreviewProps) {
  const [playing, setPlaying] = useState(false);
  const video = useRef<VideoHandle>(null);
  const inFront = useInFront() && !covered;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(playing ? 'Pause' : 'Play')}
      onPress={() => setPlaying(!playing)}
      style={[styles.box, style]}
    >
      <Video
        ref={video}
        source={{ uri }}
        resizeMode="cover"
        paused={!playing || !inFront}
        onPause={() => setPlaying(false)}
        onEnd={() => {
          setPlaying(false);
          video.current?.seek(0);
        }}
        style={StyleSheet.absoluteFill}
      />
      {playing ? null : <Ionicons name="play-circle" size={64} color={V.text} style={V.textShadow} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    aspectRatio: 9 / 16,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: V.radius.lg,
    overflow: 'hidden',
    backgroundColor: V.surface,
  },
});

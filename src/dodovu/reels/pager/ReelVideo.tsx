import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Video } from '#/platform/Video';
import { Spinner } from '#/ui/Spinner';

interface ReelVideoProps {
  uri: string;
  /** An ad lies over it. */
  covered: boolean;
  onLoad: (duration: number) => void;
  onProgress: (seconds: number, playing: boolean) => void;
}

/** The pager's one player: it exists only while its reel is the one on screen. A tap pauses it. */
export function ReelVideo({ uri, covered, onLoad, onProgress }: ReelVideoProps) {
  const [paused, setPaused] = useState(false);
  const [loading, setLoading] = useState(true);
  const [failed, setFailed] = useState(false);
  return (
    <Pressable
      accessibilityLabel={failed ? undefined : t(paused ? 'Play' : 'Pause')}
      onPress={() => setPaused(!paused)}
      style={styles.whole}
    >
      <Video
        source={{ uri }}
        repeat
        resizeMode="cover"
        paused={paused || covered}
        style={StyleSheet.absoluteFill}
        onLoad={(duration) => {
          setLoading(false);
          setFailed(false);
          onLoad(duration);
        }}
        onBuffer={setLoading}
        onProgress={({ currentTime }) => onProgress(currentTime, !paused && !covered)}
        onError={() => setFailed(true)}
        onPause={() => setPaused(true)}
      />
      {covered ? null : failed ? (
        <Text style={styles.failed}>Video unavailable. Swipe to another reel.</Text>
      ) : loading ? (
        <Spinner size="large" color={V.text} accessibilityLabel={t('Loading video')} />
      ) : paused ? (
        <Ionicons name="play" size={72} color={V.textSecondary} style={V.textShadow} />
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // After a click and an arrow key a browser would frame the whole page.
  whole: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  failed: { ...V.font.body, textAlign: 'center', paddingHorizontal: 72 },
});

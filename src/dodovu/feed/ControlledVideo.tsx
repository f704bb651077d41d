import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { Video, type VideoHandle, type VideoProgress } from '#/platform/Video';
import { VideoControls } from './video/VideoControls';

interface ControlledVideoProps {
  uri: string;
  poster?: string | null;
  style?: StyleProp<ViewStyle>;
  resizeMode?: 'contain' | 'cover';
  /** Held by the screen around it, whatever the user pressed. */
  paused?: boolean;
  hideControls?: boolean;
  startMuted?: boolean;
  repeat?: boolean;
  onEnd?: () => void;
  onProgress?: (progress: VideoProgress) => void;
  onPlayingChange?: (playing: boolean) => void;
  onFullScreen?: (shown: boolean) => void;
  ref?: Ref<Pick<VideoHandle, 'seek'>>;
}

/** A video with buttons that go away while it plays. */
export function ControlledVideo({
  uri,
  poster,
  style,
  resizeMode,
  paused = false,
  hideControls = false,
  startMuted = false,
  repeat,
  onEnd,
  onProgress,
  onPlayingChange,
  onFullScreen,
  ref,
}: ControlledVideoProps) {
  const [playing, setPlaying] = useState(true);
  const [muted, setMuted] = useState(startMuted);
  const [rate, setRate] = useState(1);
  const [duration, setDuration] = useState(0);
  const [position, setPosition] = useState(0);
  /** Where the finger is on the seek bar. */
  const [scrub, setScrub] = useState<number>();
  const [loading, setLoading] = useState(true);
  const [shown, setShown] = useState(true);
  const [ended, setEnded] = useState(false);
  const [fullScreen, setFullScreen] = useState(false);
  const video = useRef<VideoHandle>(null);
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);

  // On Android full screen counts as leaving the app, and the screen around holds the video then.
  const held = paused && (hideControls || !fullScreen);
  const stopped = held || !playing;
  const waiting = loading && !stopped;
  const scrubbing = scrub !== undefined;

  const hideSoon = () => {
    clearTimeout(hiding.current);
    hiding.current = setTimeout(() => setShown(false), 3000);
  };
  useEffect(() => {
    if (!stopped && shown && !scrubbing) hideSoon();
    return () => clearTimeout(hiding.current);
  }, [stopped, shown, scrubbing]);

  const tellPlaying = useEffectEvent((now: boolean) => onPlayingChange?.(now));
  useEffect(() => tellPlaying(!stopped), [stopped]);

  // Whatever covers the video couldn't be seen.
  useEffect(() => {
    if (fullScreen && hideControls) video.current?.leaveFullScreen();
  }, [fullScreen, hideControls]);

  useImperativeHandle(ref, () => ({ seek: (seconds) => video.current?.seek(seconds) }), []);

  const moveTo = (seconds: number) => {
    video.current?.seek(seconds);
    setPosition(seconds);
    setEnded(false);
  };
  const skip = (seconds: number) => {
    moveTo(Math.min(Math.max(position + seconds, 0), duration));
    setShown(true);
    hideSoon();
  };
  const pressPlay = () => {
    if (ended) moveTo(0);
    setPlaying(ended || !playing);
    setShown(true);
  };
  /** It stands, though nobody has pressed "Pause". */
  const stop = () => {
    setPlaying(false);
    setShown(true);
  };

  return (
    <View style={[styles.frame, style]}>
      <Video
        ref={video}
        source={{ uri }}
        poster={poster}
        resizeMode={resizeMode}
        paused={stopped}
        muted={muted}
        rate={rate}
        repeat={repeat}
        style={StyleSheet.absoluteFill}
        onLoad={(seconds) => {
          setDuration(seconds);
          setLoading(false);
        }}
        onBuffer={setLoading}
        onProgress={(progress) => {
          if (!scrubbing) setPosition(progress.currentTime);
          onProgress?.(progress);
        }}
        onEnd={() => {
          setEnded(true);
          stop();
          onEnd?.();
        }}
        onPause={stop}
        onError={() => {
          setLoading(false);
          stop();
        }}
        onFullScreen={(now, stillPlaying) => {
          setFullScreen(now);
          onFullScreen?.(now);
          if (now || held) return;
          setPlaying(stillPlaying);
          if (stillPlaying) setEnded(false);
        }}
      />
      <Pressable
        accessibilityLabel={t('Show video controls')}
        style={StyleSheet.absoluteFill}
        onPress={() => setShown(!shown)}
      />
      {waiting ? <ActivityIndicator size="large" color={V.text} style={styles.spinner} /> : null}
      {shown && !hideControls ? (
        <VideoControls
          state={ended ? 'ended' : stopped ? 'paused' : waiting ? 'waiting' : 'playing'}
          position={scrub ?? position}
          duration={duration}
          rate={rate}
          muted={muted}
          onPlay={pressPlay}
          onSkip={skip}
          onScrubStart={setScrub}
          onScrub={(seconds) => scrubbing && setScrub(seconds)}
          onScrubEnd={(seconds) => {
            moveTo(seconds);
            setScrub(undefined);
          }}
          onRate={setRate}
          onMute={setMuted}
          onFullScreen={() => video.current?.enterFullScreen()}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});

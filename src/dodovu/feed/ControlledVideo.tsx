import Ionicons from '@expo/vector-icons/Ionicons';
import Slider from '@react-native-community/slider';
import {
  type ComponentProps,
  type PropsWithChildren,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  ActivityIndicator,
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { fixedColor } from '#/core/theme/nightColor';
import { VideoPalette as V } from '#/core/theme/palette';
import { t } from '#/i18n/t';
import { LeftToRight } from '#/platform/LeftToRight';
import { Video, type VideoHandle, type VideoProgress } from '#/platform/Video';

const white = fixedColor(V.text);

const RATES = [1, 1.25, 1.5, 2, 0.75];

/** "0:59", "1:02:05". */
function clock(seconds: number) {
  const whole = Math.floor(seconds);
  const two = (part: number) => String(part).padStart(2, '0');
  const [h, m, s] = [Math.floor(whole / 3600), Math.floor(whole / 60) % 60, whole % 60];
  return h ? `${h}:${two(m)}:${two(s)}` : `${m}:${two(s)}`;
}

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
          setPlaying(false);
          setShown(true);
          onEnd?.();
        }}
        onError={() => setLoading(false)}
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
        <Appearing>
          <View style={styles.bar}>
            <Slider
              accessibilityLabel={t('Position')}
              minimumValue={0}
              maximumValue={Math.max(duration, 0.1)}
              value={scrub ?? position}
              minimumTrackTintColor={white}
              maximumTrackTintColor="rgba(255,255,255,0.4)"
              thumbTintColor={white}
              style={styles.slider}
              onSlidingStart={setScrub}
              onValueChange={(value) => scrubbing && setScrub(value)}
              onSlidingComplete={(value) => {
                moveTo(value);
                setScrub(undefined);
              }}
            />
            <View style={styles.row}>
              <Text notranslate style={styles.time}>
                {clock(scrub ?? position)}
              </Text>
              <Text notranslate style={[styles.time, styles.duration]}>
                {clock(duration)}
              </Text>
              <Control label="Playback speed" onPress={() => setRate(RATES[(RATES.indexOf(rate) + 1) % RATES.length])}>
                <Text notranslate style={styles.rate}>
                  {rate}x
                </Text>
              </Control>
              <Control
                label={muted ? 'Unmute' : 'Mute'}
                icon={muted ? 'volume-mute' : 'volume-high'}
                onPress={() => setMuted(!muted)}
              />
              <Control label="Full screen" icon="expand" onPress={() => video.current?.enterFullScreen()} />
            </View>
          </View>
          <View pointerEvents="box-none" style={styles.centre}>
            <Control label="Back 10 seconds" onPress={() => skip(-10)}>
              <Ten back />
            </Control>
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={t(stopped ? 'Play' : 'Pause')}
              onPress={pressPlay}
              style={({ pressed }) => [styles.play, pressed && styles.pressed]}
            >
              {waiting ? null : (
                <Ionicons
                  name={ended ? 'refresh' : stopped ? 'play' : 'pause'}
                  size={30}
                  color={V.text}
                  style={stopped && !ended && styles.playIcon}
                />
              )}
            </Pressable>
            <Control label="Forward 10 seconds" onPress={() => skip(10)}>
              <Ten />
            </Control>
          </View>
        </Appearing>
      ) : null}
    </View>
  );
}

/** Fades in. Time runs from left to right in every language, and so do its buttons. */
function Appearing({ children }: PropsWithChildren) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => Animated.timing(opacity, { toValue: 1, duration: 150, useNativeDriver: true }).start(), [opacity]);
  return (
    <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, { opacity }]}>
      <LeftToRight pointerEvents="box-none" style={styles.controls}>
        {children}
      </LeftToRight>
    </Animated.View>
  );
}

interface ControlProps {
  label: string;
  icon?: ComponentProps<typeof Ionicons>['name'];
  children?: ReactNode;
  onPress: () => void;
}

const Control = ({ label, icon, children, onPress }: ControlProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={t(label)}
    onPress={onPress}
    style={({ pressed }) => [styles.control, pressed && styles.pressed]}
  >
    {icon ? <Ionicons name={icon} size={20} color={V.text} /> : children}
  </Pressable>
);

const Ten = ({ back }: { back?: boolean }) => (
  <>
    <Ionicons name="refresh" size={38} color={V.text} style={back && styles.back} />
    <Text notranslate style={styles.ten}>
      10
    </Text>
  </>
);

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  controls: { ...StyleSheet.absoluteFill, backgroundColor: V.scrim },
  centre: { ...StyleSheet.absoluteFill, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 28 },
  play: {
    width: 52,
    height: 52,
    borderRadius: 26,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: V.scrimStrong,
  },
  playIcon: { transform: [{ translateX: 2 }] },
  pressed: { opacity: 0.6 },
  control: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  back: { transform: [{ scaleX: -1 }] },
  ten: { position: 'absolute', top: 18, fontSize: 9, lineHeight: 12, fontWeight: '800', color: V.text },
  bar: { position: 'absolute', start: 0, end: 0, bottom: 0 },
  slider: { height: 44, marginHorizontal: 4, marginBottom: -6 },
  row: { flexDirection: 'row', alignItems: 'center', paddingStart: 14, paddingEnd: 4 },
  time: { ...V.font.meta, color: V.text, fontVariant: ['tabular-nums'] },
  duration: { flex: 1, marginStart: 8, color: V.textSecondary },
  rate: { fontSize: 13, fontWeight: '700', color: V.text },
});

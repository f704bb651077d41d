import { useEventListener } from 'expo';
import { Image } from 'expo-image';
import { useVideoPlayer, type VideoPlayer, type VideoSource, VideoView } from 'expo-video';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { AppState, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLayer } from './layers';
import { useMicrophone } from './microphone';
import { oneSound } from './oneSound';
import { phoneSound } from './phoneSound';
import { useCovered } from './useCovered';

const android = Platform.OS === 'android';

/** Seconds. */
export interface VideoProgress {
  currentTime: number;
  /** How far one can seek: all of it, unless it is still being broadcast. */
  seekableDuration: number;
}

export interface VideoHandle {
  seek: (seconds: number) => void;
  enterFullScreen: () => void;
  leaveFullScreen: () => void;
}

export interface VideoProps {
  source: { uri: string };
  /** Covers the video until its first frame is there. */
  poster?: string | null;
  style?: StyleProp<ViewStyle>;
  resizeMode?: 'contain' | 'cover';
  paused?: boolean;
  muted?: boolean;
  rate?: number;
  repeat?: boolean;
  /** It is heard beside what else plays. Otherwise Android pauses that for a video with sound. */
  overlaps?: boolean;
  /** The phone's own buttons. Without them presses go to what lies around the video. */
  controls?: boolean;
  /** Once, with the length in seconds; 0 for a broadcast. */
  onLoad?: (duration: number) => void;
  /** Playing waits for data, or goes on. */
  onBuffer?: (waiting: boolean) => void;
  /** Every 250 ms while it plays, and once more at the very end. */
  onProgress?: (progress: VideoProgress) => void;
  /** Not with `repeat`. Whoever is told pauses it or lets it go. */
  onEnd?: () => void;
  /** To pause it and play it again is another try, from where it stood. */
  onError?: () => void;
  /** The phone has paused it, for a call that rings, another app's sound or missing headphones. Without this it plays on silently. */
  onPause?: () => void;
  /** Full screen has its own buttons: `playing` says how they left the video. Android counts it as leaving the app. */
  onFullScreen?: (shown: boolean, playing: boolean) => void;
  ref?: Ref<VideoHandle>;
}

type Settings = Partial<
  Pick<VideoPlayer, 'currentTime' | 'keepScreenOnWhilePlaying' | 'loop' | 'muted' | 'playbackRate'>
>;
const set = (player: VideoPlayer, settings: Settings) => void Object.assign(player, settings);

const lengthOf = ({ duration }: VideoPlayer) => (Number.isFinite(duration) && duration > 0 ? duration : 0);

/** Nothing else brings back what has lost its connection. */
async function reload(player: VideoPlayer, source: VideoSource) {
  const { currentTime } = player;
  await player.replaceAsync(source);
  set(player, { currentTime });
}

const leaveFullScreen = (view: VideoView | null) => void view?.exitFullscreen().catch(() => undefined);

const Poster = ({ uri }: { uri?: string | null }) =>
  uri ? <Image source={{ uri }} contentFit="cover" pointerEvents="none" style={StyleSheet.absoluteFill} /> : null;

/** On an iPhone whatever a player is told takes the microphone away from whoever speaks. */
const useSilence = () => useMicrophone(({ call, recording }) => call || recording) && Platform.OS === 'ios';

/**
 * A video without anything around it. It begins to play as soon as it is drawn, unless `paused`. Until its first frame is
 * there one sees through it, then it stands on black. Under another screen it pauses, also when its own buttons started it.
 */
export function Video(props: VideoProps) {
  const { source, poster, style } = props;
  const silence = useSilence();
  const [loaded, setLoaded] = useState(silence ? undefined : source.uri);
  if (!silence && loaded !== source.uri) setLoaded(source.uri);
  if (loaded === source.uri) return <Player {...props} silence={silence} />;
  return (
    <View style={style}>
      <Poster uri={poster} />
    </View>
  );
}

function Player({ silence, ...props }: VideoProps & { silence: boolean }) {
  const {
    source: { uri },
    poster,
    style,
    resizeMode = 'contain',
    paused = false,
    muted = false,
    rate = 1,
    repeat = false,
    overlaps = false,
    controls = false,
    ref,
  } = props;
  // Android would load a repeated video again each time it starts over.
  const useCaching = repeat && android && /^https?:/i.test(uri);
  const player = useVideoPlayer({ uri, useCaching }, (made) => {
    // Else iOS ends other apps' music for a silent video, too.
    made.audioMixingMode = overlaps ? 'mixWithOthers' : 'auto';
    made.timeUpdateEventInterval = 0.25;
    // Else Android raises voices with the speed, and keeps the screen on for a video that nobody has started.
    made.preservesPitch = true;
    made.keepScreenOnWhilePlaying = false;
    // Android would fill up to 144 MB for each one, also while it is paused.
    made.bufferOptions = { maxBufferBytes: 16 * 2 ** 20 };
  });
  const covered = useCovered();
  const view = useRef<VideoView>(null);
  const loaded = useRef<VideoPlayer>(null);
  const [visible, setVisible] = useState<string>();
  const [fullScreen, setFullScreen] = useState(false);
  const [leaving, setLeaving] = useState(false);
  useLayer(fullScreen);

  useEffect(() => {
    if (silence) return;
    set(player, { muted, loop: repeat });
  }, [player, muted, repeat, silence]);

  useEffect(() => {
    const stop = () => player.pause();
    function follow({ isPlaying }: { isPlaying: boolean }) {
      // A silent loop is decoration: the phone may fall asleep over it.
      set(player, { keepScreenOnWhilePlaying: isPlaying && !(muted && repeat) });
      if (!overlaps) oneSound[isPlaying && !player.muted ? 'begin' : 'end'](stop);
    }
    follow({ isPlaying: player.playing });
    const listener = player.addListener('playingChange', follow);
    return () => {
      listener.remove();
      oneSound.end(stop);
    };
  }, [player, muted, repeat, overlaps]);

  useEffect(() => {
    if (silence) return player.pause();
    // On iOS setting the rate starts the video, so it comes first.
    set(player, { playbackRate: rate });
    if (paused || covered) return player.pause();
    if (player.status !== 'error') return player.play();
    let left = false;
    reload(player, { uri, useCaching }).then(
      () => left || player.play(),
      () => undefined,
    );
    return () => void (left = true);
  }, [player, uri, useCaching, paused, covered, rate, silence]);

  const goOn = useEffectEvent(() => {
    // It may only wait for data, and behind other apps it rests.
    if (player.playing || player.status !== 'readyToPlay' || AppState.currentState === 'background') return;
    if (props.onPause) return props.onPause();
    set(player, { muted: true });
    player.play();
  });
  const plays = !paused && !covered && !controls && !fullScreen && !silence;
  useEffect(() => {
    if (!plays) return;
    // It may have gone on silently before.
    set(player, { muted });
    let wait: ReturnType<typeof setTimeout>;
    const listener = player.addListener('playingChange', () => {
      clearTimeout(wait);
      // Leaving the app pauses it, too, and the app hears of that a moment later.
      if (!player.playing) wait = setTimeout(goOn, 500);
    });
    return () => {
      clearTimeout(wait);
      listener.remove();
    };
  }, [player, plays, muted]);

  useEffect(() => phoneSound.onHeadphonesGone(() => player.muted || player.pause()), [player]);

  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') {
      loaded.current = null;
      return props.onError?.();
    }
    if (status === 'idle') return;
    if (status === 'readyToPlay' && loaded.current !== player) {
      loaded.current = player;
      props.onLoad?.(lengthOf(player));
    }
    props.onBuffer?.(status === 'loading');
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    if (player.playing) props.onProgress?.({ currentTime, seekableDuration: lengthOf(player) });
  });
  useEventListener(player, 'playToEnd', () => {
    if (repeat) return;
    props.onProgress?.({ currentTime: lengthOf(player), seekableDuration: lengthOf(player) });
    props.onEnd?.();
  });

  const tellLeft = useEffectEvent(() => {
    setLeaving(false);
    props.onFullScreen?.(false, player.playing || player.status === 'loading');
  });
  useEffect(() => {
    if (!leaving) return;
    // An iPhone pauses the video on the way out of full screen, and lets it go on a moment later.
    const timer = setTimeout(() => tellLeft(), 300);
    return () => clearTimeout(timer);
  }, [leaving]);

  useEffect(() => {
    // It would hide what has opened over this screen. On Android a call would ring there unheard, too.
    if (fullScreen && covered) leaveFullScreen(view.current);
  }, [fullScreen, covered]);

  useImperativeHandle(
    ref,
    () => ({
      seek: (seconds) => set(player, { currentTime: seconds }),
      enterFullScreen: () => void view.current?.enterFullscreen().catch(() => undefined),
      leaveFullScreen: () => leaveFullScreen(view.current),
    }),
    [player],
  );

  return (
    <View style={[visible === uri && { backgroundColor: '#000000' }, style]}>
      <VideoView
        ref={view}
        player={player}
        style={StyleSheet.absoluteFill}
        pointerEvents={controls ? 'auto' : 'none'}
        contentFit={resizeMode}
        nativeControls={controls && !silence}
        // The other kind neither has round corners nor lies reliably above or below another video.
        surfaceType="textureView"
        onFirstFrameRender={() => setVisible(uri)}
        onFullscreenEnter={() => {
          setFullScreen(true);
          setLeaving(false);
          props.onFullScreen?.(true, !paused);
        }}
        onFullscreenExit={() => {
          setFullScreen(false);
          setLeaving(true);
        }}
      />
      {visible === uri ? null : <Poster uri={poster} />}
    </View>
  );
}

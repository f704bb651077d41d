import { Image } from 'expo-image';
import { type CSSProperties, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { oneSound } from './oneSound';
import { useCovered } from './useCovered';
import type { Video as Phone } from './Video';

const fill: CSSProperties = { position: 'absolute', width: '100%', height: '100%' };

const lengthOf = ({ duration }: HTMLVideoElement) => (Number.isFinite(duration) ? duration : 0);

// The phone's player has a form for browsers, but that one leaves a timer behind and rejected promises that nobody takes.
export const Video: typeof Phone = (props) => {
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
  const covered = useCovered();
  const video = useRef<HTMLVideoElement>(null);
  const [visible, setVisible] = useState<string>();
  const [fullScreen, setFullScreen] = useState(false);
  const ownButtons = controls || fullScreen;

  useEffect(() => {
    Object.assign(video.current!, { defaultPlaybackRate: rate, playbackRate: rate });
  }, [rate]);

  useEffect(() => {
    const element = video.current!;
    element.muted = muted;
    if (paused || covered) return element.pause();
    if (element.error) {
      const { currentTime } = element;
      element.load();
      element.currentTime = currentTime;
    }
    // Rejects when it is paused or taken away before it has begun.
    element.play().catch(() => undefined);
  }, [uri, paused, covered, muted]);

  const giveWay = useEffectEvent((element: HTMLVideoElement) => {
    if (ownButtons) return element.pause();
    if (props.onPause) return props.onPause();
    // It plays on silently, as on a phone.
    element.muted = true;
  });
  useEffect(() => {
    const element = video.current!;
    const stop = () => giveWay(element);
    const follow = () => oneSound[element.paused || element.muted ? 'end' : 'begin'](stop);
    const events = overlaps ? [] : ['playing', 'pause', 'volumechange'];
    for (const event of events) element.addEventListener(event, follow);
    return () => {
      for (const event of events) element.removeEventListener(event, follow);
      oneSound.end(stop);
    };
  }, [overlaps]);

  const tellFullScreen = useEffectEvent((element: HTMLVideoElement) => {
    const shown = document.fullscreenElement === element;
    setFullScreen(shown);
    props.onFullScreen?.(shown, !element.paused);
  });
  useEffect(() => {
    const element = video.current!;
    const tell = () => tellFullScreen(element);
    element.addEventListener('fullscreenchange', tell);
    return () => element.removeEventListener('fullscreenchange', tell);
  }, []);

  useEffect(() => {
    const element = video.current!;
    return () => {
      // Taken off the page, a video keeps its decoder and its download until it is collected.
      if (element.isConnected) return;
      element.removeAttribute('src');
      element.load();
    };
  }, []);

  useImperativeHandle(
    ref,
    () => ({
      seek: (seconds) => void Object.assign(video.current!, { currentTime: seconds }),
      enterFullScreen: () => void video.current!.requestFullscreen?.().catch(() => undefined),
      leaveFullScreen: () => void document.exitFullscreen?.().catch(() => undefined),
    }),
    [],
  );

  return (
    <View style={[visible === uri && { backgroundColor: '#000000' }, style]}>
      <video
        ref={video}
        src={uri}
        playsInline
        muted={muted}
        loop={repeat}
        controls={ownButtons}
        style={{ ...fill, objectFit: resizeMode, pointerEvents: ownButtons ? 'auto' : 'none' }}
        onLoadedData={({ currentTarget }) => {
          setVisible(uri);
          props.onLoad?.(lengthOf(currentTarget));
        }}
        onWaiting={() => props.onBuffer?.(true)}
        onCanPlay={() => props.onBuffer?.(false)}
        onTimeUpdate={({ currentTarget }) => {
          if (!currentTarget.paused)
            props.onProgress?.({ currentTime: currentTarget.currentTime, seekableDuration: lengthOf(currentTarget) });
        }}
        onEnded={({ currentTarget }) => {
          props.onProgress?.({ currentTime: lengthOf(currentTarget), seekableDuration: lengthOf(currentTarget) });
          props.onEnd?.();
        }}
        onError={() => props.onError?.()}
      />
      {poster && visible !== uri ? (
        <Image source={{ uri: poster }} contentFit="cover" pointerEvents="none" style={StyleSheet.absoluteFill} />
      ) : null}
    </View>
  );
};

import type { Video } from '@shopify/react-native-skia';
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform } from 'react-native';
import { type SharedValue, useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { playAloud } from '../audio';
import { files } from '../files';
import { phoneSound } from '../phoneSound';
import type { Frame } from './paint';
import type { CanvasProps } from './scene';
import { Skia } from './skia';

interface ClipFramesProps extends Omit<CanvasProps, 'scene' | 'dragged'> {
  address: string;
  frame: SharedValue<Frame | undefined>;
}

const android = Platform.OS === 'android';

/** Further ahead than this, in milliseconds, a frame's time is that of the clip's end, from before it started over. */
const STALE = 500;

async function open(address: string) {
  const video = (await Skia.Video(
    /^https?:/i.test(address) ? await files.download(address, 'cached_video.mp4') : address,
  )) as Video;
  video.setLooping(true);
  return video;
}

/**
 * Plays one clip into `frame`. Skia's own hook won't do on Android: its reader gives the next frame whenever it is asked,
 * whatever the time, and only the sound starts over at the end.
 */
export function ClipFrames({ address, frame, paused = false, muted, onReady, onError }: ClipFramesProps) {
  const [video, setVideo] = useState<Video>();
  const [shown, setShown] = useState(false);
  const player = useSharedValue<Video | undefined>(undefined);
  const running = useSharedValue(false);
  const clock = useSharedValue(0);
  const failed = useEffectEvent(() => onError?.());
  const ready = useEffectEvent(() => onReady?.());

  useEffect(() => {
    let wanted = true;
    const opening = open(address).then(
      (opened) => (wanted && setVideo(opened), opened),
      () => void (wanted && failed()),
    );
    return () => {
      wanted = false;
      void opening.then((opened) =>
        scheduleOnUI(() => {
          player.set(undefined);
          // On Android its sound would go on until it is collected.
          opened?.pause();
          opened?.dispose();
        }),
      );
      frame.set(undefined);
    };
  }, [address, frame, player]);

  useEffect(() => {
    if (!video) return;
    video.setVolume(muted ? 0 : 1);
    // Unlike the app's other players this one leaves the phone's sound as the camera has set it.
    if (!android && !paused && !muted) void playAloud();
    if (paused) video.pause();
    else video.play();
    // On iOS a clip that has never played has a frame only after a seek.
    if (paused && !android && !video.currentTime()) video.seek(1);
    player.set(video);
    running.set(!paused);
    return phoneSound.onHeadphonesGone(() => video.setVolume(0));
  }, [video, paused, muted, player, running]);

  useEffect(() => {
    if (shown) ready();
  }, [shown]);

  useFrameCallback(({ timeSincePreviousFrame }) => {
    const playing = player.get();
    const former = frame.get();
    if (!playing || (former && !running.get())) return;
    if (android) {
      if (running.get()) clock.set(clock.get() + (timeSincePreviousFrame ?? 0));
      if (clock.get() >= playing.duration()) {
        clock.set(0);
        playing.seek(0);
      }
      const ahead = playing.currentTime() - clock.get();
      if (former && ahead > 0 && ahead < STALE) return;
    }
    const image = playing.nextImage();
    if (!image) return;
    frame.set({ image, rotation: playing.rotation() });
    if (former) former.image.dispose();
    else scheduleOnRN(setShown, true);
  });

  return null;
}

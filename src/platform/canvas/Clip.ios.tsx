import type { Video } from '@shopify/react-native-skia';
import { useEffect, useEffectEvent, useState } from 'react';
import { useFrameCallback, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { playAloud } from '../audio';
import { files } from '../files';
import type { ClipProps } from './Clip';
import { Skia } from './skia';

async function open(address: string) {
  const video = (await Skia.Video(
    /^https?:/i.test(address) ? await files.download(address, 'cached_video.mp4') : address,
  )) as Video;
  video.setLooping(true);
  return video;
}

/** Plays a clip into `frame`, for the canvas to draw. */
export function Clip({ clip, frame, paused = false, muted, onReady, onError }: ClipProps) {
  const [video, setVideo] = useState<Video>();
  const [shown, setShown] = useState(false);
  const player = useSharedValue<Video | undefined>(undefined);
  const running = useSharedValue(false);
  const failed = useEffectEvent(() => onError?.());
  const ready = useEffectEvent(() => onReady?.());

  useEffect(() => {
    let wanted = true;
    const opening = open(clip).then(
      (opened) => (wanted && setVideo(opened), opened),
      () => void (wanted && failed()),
    );
    return () => {
      wanted = false;
      void opening.then((opened) =>
        scheduleOnUI(() => {
          player.set(undefined);
          opened?.dispose();
        }),
      );
      frame.set(undefined);
    };
  }, [clip, frame, player]);

  useEffect(() => {
    if (!video) return;
    video.setVolume(muted ? 0 : 1);
    // Unlike the app's other players this one leaves the phone's sound as the camera has set it.
    if (!paused && !muted) void playAloud();
    if (paused) video.pause();
    else video.play();
    // A clip that has never played has a frame only after a seek.
    if (paused && !video.currentTime()) video.seek(1);
    player.set(video);
    running.set(!paused);
  }, [video, paused, muted, player, running]);

  useEffect(() => {
    if (shown) ready();
  }, [shown]);

  useFrameCallback(() => {
    const playing = player.get();
    const former = frame.get();
    if (!playing || (former && !running.get())) return;
    const image = playing.nextImage();
    if (!image) return;
    frame.set({ image, rotation: playing.rotation() });
    if (former) former.image.dispose();
    else scheduleOnRN(setShown, true);
  });

  return null;
}

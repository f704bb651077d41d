import { useEffect, useEffectEvent, useRef } from 'react';
import type { CameraView as Phone } from './camera';
import type { CameraProblem, CameraRecording, CameraSide, Clip } from './cameraSession';

const kinds: Record<string, CameraProblem['kind'] | undefined> = {
  NotAllowedError: 'refused',
  NotFoundError: 'missing',
  // A page that didn't come over a safe connection has no `mediaDevices`.
  TypeError: 'missing',
};

async function open(side: CameraSide) {
  // Upright, as a phone is held: a computer's camera is cropped to it.
  const video = { facingMode: side, width: 720, height: 1280 };
  const ask = (audio: boolean) => navigator.mediaDevices.getUserMedia({ video, audio });
  // Photos need no microphone.
  return ask(true).catch(() => ask(false));
}

const close = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

async function takePhoto(view: HTMLVideoElement, mirrored: boolean) {
  const canvas = new OffscreenCanvas(view.videoWidth, view.videoHeight);
  const context = canvas.getContext('2d')!;
  if (mirrored) context.setTransform(-1, 0, 0, 1, canvas.width, 0);
  context.drawImage(view, 0, 0);
  const blob = await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 });
  return { uri: URL.createObjectURL(blob), name: 'photo.jpg', type: blob.type };
}

async function record(stream: MediaStream): Promise<CameraRecording> {
  const ending = MediaRecorder.isTypeSupported('video/mp4') ? 'mp4' : 'webm';
  const type = `video/${ending}`;
  const recorder = new MediaRecorder(stream, { mimeType: type });
  const began = Date.now();
  const clip = new Promise<Clip>((resolve, reject) => {
    // Comes once, at the end, also after an error and when the camera is unplugged.
    recorder.ondataavailable = ({ data }) => {
      if (!data.size) return reject(new Error('Nothing was recorded'));
      const uri = URL.createObjectURL(new Blob([data], { type }));
      resolve({ uri, name: `video.${ending}`, type, seconds: (Date.now() - began) / 1000 });
    };
  });
  const started = new Promise((resolve) => (recorder.onstart = resolve));
  recorder.start();
  // It records at once, but has a frame to give only when it says that it has started.
  return { clip, stop: () => void started.then(() => recorder.stop()) };
}

export const CameraView: typeof Phone = ({ side, onSession, onProblem }) => {
  const view = useRef<HTMLVideoElement>(null);
  const tell = useEffectEvent(onSession);
  const fail = useEffectEvent(({ name, message }: Error) => onProblem({ kind: kinds[name] ?? 'failed', message }));

  useEffect(() => {
    const element = view.current!;
    let stream: MediaStream | undefined;
    let closed = false;
    open(side).then(
      (opened) => {
        if (closed) return close(opened);
        stream = opened;
        element.onloadeddata = () =>
          tell({
            microphone: opened.getAudioTracks().length > 0,
            takePhoto: () => takePhoto(element, side === 'front'),
            record: () => record(opened),
          });
        element.srcObject = opened;
      },
      (error) => closed || fail(error),
    );
    return () => {
      closed = true;
      element.onloadeddata = null;
      if (stream) close(stream);
      tell(undefined);
    };
  }, [side]);

  const scale = side === 'front' ? '-1 1' : undefined;
  return (
    <video
      ref={view}
      autoPlay
      muted
      playsInline
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover', scale }}
    />
  );
};

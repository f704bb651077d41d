import { File } from 'expo-file-system';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import {
  Camera,
  type CameraDevice,
  type CameraPhotoOutput,
  type CameraVideoOutput,
  CommonDynamicRanges,
  CommonResolutions,
  type Constraint,
  usePhotoOutput,
  useVideoOutput,
  VisionCamera,
} from 'react-native-vision-camera';
import { keepAwake } from './awake';
import type { CameraRecording, CameraSide, CameraViewProps, Clip } from './cameraSession';
import { encodePhoto } from './encodePhoto';

const BRIGHTER = 1.3;

/** In falling priority. */
const enhancements = (video: CameraVideoOutput): Constraint[] => [
  { resolutionBias: video },
  { fps: 30 },
  { videoDynamicRange: CommonDynamicRanges.ANY_HDR },
  { photoHDR: true },
  { videoStabilizationMode: 'cinematic-extended' },
];

const findCamera = async (side: CameraSide) => (await VisionCamera.createDeviceFactory()).getDefaultCamera(side);

async function takePhoto(output: CameraPhotoOutput) {
  const { filePath } = await output.capturePhotoToFile({}, {});
  // The camera only notes how the photo is to be turned, and not all that draw it read that.
  const { uri } = await encodePhoto(`file://${filePath}`);
  return { uri, name: 'photo.jpg', type: 'image/jpeg' };
}

const isWritten = (path: string) => !!new File(`file://${path}`).size;

async function record(output: CameraVideoOutput): Promise<CameraRecording> {
  // iOS would take HEVC, which many of those who watch can't play.
  if (output.getSupportedVideoCodecs().includes('h264')) await output.setOutputSettings({ codec: 'h264' });
  const recorder = await output.createRecorder({});
  let began = Date.now();
  let seconds = 0;
  let starting: Promise<void> | undefined;
  const clip = new Promise<Clip>((resolve, reject) => {
    const finish = (path: string) =>
      resolve({
        uri: `file://${path}`,
        name: 'video.mp4',
        type: 'video/mp4',
        seconds: seconds || (Date.now() - began) / 1000,
      });
    // A phone call or an alarm ends a recording as a failure, though all until then is in the file.
    const fail = (error: Error) => (isWritten(recorder.filePath) ? finish(recorder.filePath) : reject(error));
    starting = recorder.startRecording(finish, fail);
  });
  // On Android a recording whose camera closes before it has begun ends without ever starting.
  await Promise.race([starting, clip]);
  began = Date.now();
  return {
    clip: clip.finally(keepAwake()),
    stop() {
      // Once it has stopped, the recorder says 0.
      seconds ||= recorder.recordedDuration;
      recorder.stopRecording().catch(() => undefined);
    },
  };
}

export function PhoneCamera({ side, microphone, torch, enhanced, onSession, onProblem }: CameraViewProps) {
  const [device, setDevice] = useState<CameraDevice>();
  const [running, setRunning] = useState(false);
  const photo = usePhotoOutput({ targetResolution: CommonResolutions.FHD_16_9, containerFormat: 'jpeg' });
  // A phone takes two or three times as much by itself, and those who watch would load it all.
  const video = useVideoOutput({ enableAudio: microphone, fileType: 'mp4', targetBitRate: 8_000_000 });
  const tell = useEffectEvent(onSession);
  const missing = useEffectEvent(() => onProblem({ kind: 'missing' }));

  useEffect(() => {
    findCamera(side).then(
      (found) => (found ? setDevice(found) : missing()),
      () => missing(),
    );
  }, [side]);

  useEffect(() => {
    if (!running) return;
    tell({ microphone, takePhoto: () => takePhoto(photo), record: () => record(video) });
    return () => tell(undefined);
  }, [running, microphone, photo, video]);

  if (!device) return null;
  // A camera fails when it is asked for what it lacks; torch and exposure can be set only while it runs.
  const brightens = running && enhanced && device.supportsExposureBias;
  return (
    <Camera
      device={device}
      isActive
      outputs={[video, photo]}
      constraints={enhanced ? enhancements(video) : undefined}
      exposure={brightens ? Math.min(BRIGHTER, device.maxExposureBias) : undefined}
      enableLowLightBoost={enhanced && device.supportsLowLightBoost ? true : undefined}
      torchMode={running && device.hasTorch ? (torch ? 'on' : 'off') : undefined}
      // The other kind has no round corners.
      implementationMode="compatible"
      resizeMode="cover"
      onStarted={() => setRunning(true)}
      onStopped={() => setRunning(false)}
      onError={({ message }) => onProblem({ kind: 'failed', message })}
      style={StyleSheet.absoluteFill}
    />
  );
}

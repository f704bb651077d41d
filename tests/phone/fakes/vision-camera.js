import { controls, record, stored } from '../android/bridge';
import { each, nativeModule, silent } from '../android/modules';

const sessions = [];
const listening = (names) => each(names, () => () => silent('remove'));

/** Files of the project, so that an upload finds them. Their paths are bare, as on a phone. */
const PHOTO = '/assets/icon.png';
const CLIP = '/localserver/media/clips/cat-blink.mp4';

function createRecorder() {
  let finish;
  return {
    filePath: CLIP,
    recordedDuration: 0,
    async startRecording(onFinished, onError) {
      finish = onFinished;
      this.recordedDuration = 2;
      stored('files').set(`file://${CLIP}`, `file://${CLIP}`);
      controls.interruptRecording = () => onError(new Error('The recording was interrupted'));
    },
    async stopRecording() {
      if (!this.recordedDuration) throw new Error('Not recording');
      this.recordedDuration = 0;
      setTimeout(() => finish(CLIP, 'stopped'));
    },
  };
}

function createSession() {
  const started = new Set();
  const session = {
    ...listening(
      'addOnStoppedListener addOnErrorListener addOnInterruptionStartedListener addOnInterruptionEndedListener',
    ),
    ...silent('dispose'),
    addOnStartedListener(listener) {
      started.add(listener);
      return { remove: () => started.delete(listener) };
    },
    async configure(connections) {
      session.side = connections[0]?.input.position;
      return connections.map(() => ({
        ...listening('addSubjectAreaChangedListener'),
        ...silent('dispose'),
        ...each('configure setTorchMode setExposureBias', (name) => async (value) => record(name, value)),
      }));
    },
    async start() {
      session.isRunning = true;
      setTimeout(() => started.forEach((listener) => listener()));
    },
    stop: async () => void (session.isRunning = false),
  };
  sessions.push(session);
  return session;
}

const factory = {
  createDeviceFactory: async () => ({
    cameraDevices: [],
    ...listening('addOnCameraDevicesChangedListener'),
    getDefaultCamera: (position) => ({
      position,
      hasTorch: position === 'back',
      supportsExposureBias: true,
      maxExposureBias: 2,
    }),
  }),
  createCameraSession: async () => createSession(),
  createOrientationManager: () => silent('startOrientationUpdates stopOrientationUpdates'),
  createPreviewOutput: () => ({}),
  createPhotoOutput: () => ({ capturePhotoToFile: async () => ({ filePath: PHOTO }) }),
  createVideoOutput: () => ({ getSupportedVideoCodecs: () => [], createRecorder: async () => createRecorder() }),
};

nativeModule('NitroModules', {
  install() {
    globalThis.NitroModulesProxy = {
      version: require('react-native-nitro-modules/package.json').version,
      createHybridObject: (name) => (name === 'CameraFactory' ? factory : {}),
    };
  },
});

/** The sides of the cameras that run. */
controls.cameras = () => sessions.filter((session) => session.isRunning).map((session) => session.side);

import { controls, emit, fault, record } from '../android/bridge';
import { emitter, nativeModule, silent } from '../android/modules';
import { nativeView } from '../android/screen';

let engine;

/** An event of the engine, like `phone.ask('rtcEvent', 'onUserJoined', { remoteUid: 7 })`. */
controls.rtcEvent = (name, data = {}) =>
  emit('AgoraRtcNg:onEvent', {
    event: `RtcEngineEventHandler_${name}`,
    data: JSON.stringify({ connection: { channelId: engine?.channel }, ...data }),
    buffers: [],
  });

/** What the engine has been told; nothing once it is released. */
controls.rtc = () => engine;

const effects = {
  initialize: ({ context }) => ({ profile: context.channelProfile }),
  muteLocalAudioStream: ({ mute }) => ({ microphone: !mute }),
  muteLocalVideoStream: ({ mute }) => ({ camera: !mute }),
  // Started again, the camera films for nobody but oneself.
  enableLocalVideo: ({ enabled }) => ({ films: enabled, publishes: false }),
  // These two go on behind other apps, whatever is muted.
  enableLocalAudio: ({ enabled }) => ({ listens: enabled }),
  muteAllRemoteAudioStreams: ({ mute }) => ({ loads: !mute }),
  renewToken: ({ token }) => ({ token }),
  setClientRole: ({ role }) => ({ role }),
  updateChannelMediaOptions: ({ options }) => ({ publishes: options.publishCameraTrack }),
  switchCamera: () => ({ backCamera: !engine.backCamera }),
  // Outside a channel it has no effect.
  setEnableSpeakerphone: ({ speakerOn }) => engine.channel && { speaker: speakerOn },
  joinChannel({ channelId, uid, options }) {
    setTimeout(() => engine && controls.rtcEvent('onJoinChannelSuccess'));
    return { channel: channelId, uid, role: options.clientRoleType };
  },
};

nativeModule('AgoraRtcNg', {
  ...emitter,
  ...silent('pipDispose'),
  newIrisApiEngine: () => void (engine = {}),
  destroyIrisApiEngine: () => void (engine = undefined),
  callApi({ funcName, params }) {
    const [, name] = funcName.split('_');
    if (!engine) return fault(`${name} was called without a call engine`);
    record(name, JSON.parse(params));
    Object.assign(engine, effects[name]?.(JSON.parse(params)));
    return '{"result":0}';
  },
});

nativeView('AgoraRtcTextureView', () => engine || fault('A call’s picture without an engine stays black'));

import { AppState, Platform, StyleSheet, View } from 'react-native';
import {
  ChannelProfileType,
  ClientRoleType,
  ConnectionStateType,
  createAgoraRtcEngine,
  RenderModeType,
  type RtcConnection,
  RtcSurfaceView,
  RtcTextureView,
  type VideoCanvas,
  VideoSourceType,
} from 'react-native-agora';
import { create } from 'zustand';
import { keepAwake } from './awake';
import { permissions } from './permissions';
import { openSession, type PictureProps, type RtcOptions, type Running } from './rtcSession';
import { secureScreen } from './secureScreen';

const android = Platform.OS === 'android';

/** Which start of the engine is running, 0 for none: a native view only shows the engine that it was made under. */
const useEngine = create(() => 0);
let starts = 0;

/** The engine throws nothing: it answers with a negative code. */
function must(code: number) {
  if (code < 0) throw new Error(`The call engine answered ${code}`);
}

async function askForCamera() {
  await permissions.request('microphone');
  return permissions.request('camera');
}

async function start({ appId, channel, token, uid, role, video, fetchToken }: RtcOptions, session: Running) {
  let sends = role !== 'audience';
  if (sends && !(await permissions.request('microphone')) && role === 'caller') return session.end('no microphone');
  if (sends && video && !session.closed) await permissions.request('camera');
  if (session.closed) return;

  const engine = createAgoraRtcEngine();
  const { switches } = session;
  let inChannel = false;
  let backCamera = false;
  let paused = false;
  let films = sends && video;
  let letSleep: (() => void) | undefined;

  /** Nobody touches the phone meanwhile, and one that locks itself takes camera and microphone away. */
  function stayAwake(wanted: boolean) {
    if (wanted === !!letSleep) return;
    letSleep?.();
    letSleep = wanted ? keepAwake() : undefined;
  }

  // Android takes the camera from an app behind others, and only a new start brings it back.
  const appState = AppState.addEventListener('change', (now) => {
    if (!android || !films) return;
    engine.enableLocalVideo(now === 'active');
    if (now !== 'active') return;
    publish();
    apply();
  });

  session.release = () => {
    appState.remove();
    useEngine.setState(0);
    engine.leaveChannel();
    // The next session may start at once, and the engine supports only the release that waits.
    engine.release(true);
    stayAwake(false);
    secureScreen.sleepAtEar(false);
  };
  const apply = () => {
    stayAwake(sends || !switches.paused);
    secureScreen.sleepAtEar(role === 'caller' && !video && !switches.speaker);
    if (sends) engine.muteLocalAudioStream(!switches.microphone || switches.paused);
    if (sends && video) engine.muteLocalVideoStream(!switches.camera || switches.paused);
    if (!inChannel) return void engine.setDefaultAudioRouteToSpeakerphone(switches.speaker);
    // Behind other apps an iPhone records and loads on what is only muted. Any of these calls may interrupt the sound.
    if (paused !== switches.paused) {
      paused = switches.paused;
      if (sends) engine.enableLocalAudio(!paused);
      engine.muteAllRemoteAudioStreams(paused);
      engine.muteAllRemoteVideoStreams(paused);
    }
    engine.setEnableSpeakerphone(switches.speaker);
    if (backCamera !== switches.backCamera) engine.switchCamera();
    backCamera = switches.backCamera;
  };

  const { ChannelProfileCommunication, ChannelProfileLiveBroadcasting } = ChannelProfileType;
  const channelProfile = role === 'caller' ? ChannelProfileCommunication : ChannelProfileLiveBroadcasting;
  const { ClientRoleBroadcaster, ClientRoleAudience } = ClientRoleType;
  const clientRoleType = sends ? ClientRoleBroadcaster : ClientRoleAudience;
  must(engine.initialize({ appId, channelProfile }));
  // All handlers hear all events, also those that the former session's channel had already sent.
  const here = ({ channelId }: RtcConnection) => channelId === channel && !session.closed;
  engine.registerEventHandler({
    onJoinChannelSuccess(connection) {
      if (!here(connection)) return;
      inChannel = true;
      apply();
      session.onJoined();
    },
    onUserJoined: (connection, member) => here(connection) && session.onMemberJoined(member),
    onUserOffline: (connection, member) => here(connection) && session.onMemberLeft(member),
    onClientRoleChangeFailed: (connection) => here(connection) && session.onSendingRefused(),
    onTokenPrivilegeWillExpire(connection) {
      if (!here(connection)) return;
      fetchToken?.().then(
        (renewed) => session.closed || engine.renewToken(renewed),
        () => undefined,
      );
    },
    // It mends everything else by itself; this is a refused token, a ban, or a network that stayed away.
    onConnectionStateChanged(connection, state) {
      if (here(connection) && state === ConnectionStateType.ConnectionStateFailed) session.end('failed');
    },
  });
  engine.setClientRole(clientRoleType);
  engine.enableAudio();
  if (video) engine.enableVideo();
  else engine.disableVideo();
  if (sends && video) engine.startPreview();
  session.apply = apply;
  apply();
  must(engine.joinChannel(token, channel, uid, { clientRoleType }));
  useEngine.setState(++starts);

  const publish = () => engine.updateChannelMediaOptions({ publishCameraTrack: sends, publishMicrophoneTrack: sends });
  session.roles = {
    async startSending(renewed) {
      sends = true;
      const allowed = await askForCamera();
      sends &&= allowed && !session.closed;
      if (!sends) return false;
      must(engine.renewToken(renewed));
      must(engine.setClientRole(ClientRoleBroadcaster));
      engine.enableLocalVideo(true);
      engine.enableLocalAudio(!paused);
      apply();
      must(publish());
      engine.startPreview();
      films = true;
      return true;
    },
    stopSending() {
      sends = false;
      films = false;
      publish();
      engine.setClientRole(ClientRoleAudience);
      engine.stopPreview();
    },
  };
}

export const rtc = {
  /** Asks for microphone and camera and joins the channel. The session is there at once, so it can always be closed. */
  open: (options: RtcOptions) => openSession(options, (session) => start(options, session)),
  /** Asks for microphone and camera ahead of a session; false when the camera is refused. */
  askForCamera,
};

// On Android only a texture has round corners and lies above another picture. iOS has only the other kind.
const NativePicture = android ? RtcTextureView : RtcSurfaceView;

function Picture({ style, ...canvas }: PictureProps & VideoCanvas) {
  const engine = useEngine();
  return (
    <View style={[styles.frame, style]}>
      {engine ? (
        <NativePicture
          key={`${engine} ${canvas.uid}`}
          canvas={{ ...canvas, renderMode: RenderModeType.RenderModeHidden }}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
    </View>
  );
}

/** The own camera in the open session; empty without one. */
export const LocalPicture = ({ style }: PictureProps) => (
  <Picture uid={0} sourceType={VideoSourceType.VideoSourceCamera} style={style} />
);

/** A member of the open session. The sound plays without it. */
export const RemotePicture = ({ uid, style }: PictureProps & { uid: number }) => (
  <Picture uid={uid} sourceType={VideoSourceType.VideoSourceRemote} style={style} />
);

const styles = StyleSheet.create({ frame: { overflow: 'hidden', pointerEvents: 'none' } });

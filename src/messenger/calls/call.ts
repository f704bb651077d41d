import { createStore } from 'zustand';
import { AGORA_APP_ID } from '#/core/config';
import { idOf } from '#/core/idOf';
import { CHECK_CONNECTION } from '#/core/net/errors';
import { HttpError } from '#/core/net/http';
import { CALL_CHANNEL_ONGOING, cancelCallNotification } from '#/core/notifications/display';
import { fetchActiveCall, settleCall, showWaitingCall, untilNoCall } from '#/core/notifications/ringingCall';
import { mayTakeEngine, useOnAir } from '#/core/onAir';
import { alert, alertFailure, confirm } from '#/core/tell';
import { serveCall } from '#/platform/callService';
import { permissions } from '#/platform/permissions';
import { rtc } from '#/platform/rtc';
import type { RtcEnd, RtcSession, Switches } from '#/platform/rtcSession';
import { secureScreen } from '#/platform/secureScreen';
import { t } from '#/i18n/t';
import { stopVoice } from '../bubble/voice';
import { callsApi } from './callsApi';
import type { CallScreenParams } from './records';

export interface CallState extends Switches {
  phase: 'ringing' | 'connecting' | 'ongoing' | 'ended';
  /** The line under the name; the timer stands there while the call is ongoing. */
  status: string;
  remoteUid?: number;
  /** When the two could first hear each other. */
  since?: number;
  /** The engine has been opened. */
  joined: boolean;
  /** It never got going and an alert says why: the screen leaves at once. */
  abandoned?: boolean;
}

type Credentials = Pick<CallScreenParams, 'token' | 'uid' | 'appId' | 'channelName'>;

/** How long an answered call waits for the other side, who may still be asked for the microphone. */
const CONNECT_TIME = 40_000;
/** By then the other side rings no more, whatever became of the call. */
const LONGEST_RING = 50_000;

const RINGING = 'Incoming call';

const ignore = () => undefined;

/** One call from ringing to its end. Nothing happens before `begin`. */
export function createCall(params: CallScreenParams) {
  const { callId, incoming, peer = {} } = params;
  const video = params.kind === 'video';
  const store = createStore<CallState>(() => ({
    phase: incoming ? 'ringing' : 'connecting',
    status: incoming ? RINGING : 'Calling...',
    joined: false,
    microphone: true,
    camera: video,
    speaker: video,
  }));
  const { getState, setState } = store;
  const ended = () => getState().phase === 'ended';
  let session: RtcSession | undefined;
  let stopService: (() => void) | undefined;
  let answered = incoming;
  let waiting: ReturnType<typeof setTimeout> | undefined;
  let told: Promise<unknown> | undefined;

  /** The first end wins, whoever brings it. `tell` is for those that the server can't know of. */
  function end(status: string, tell?: 'end' | 'decline') {
    if (ended()) return;
    setState({ phase: 'ended', status });
    settleCall(callId);
    clearTimeout(waiting);
    // What lies beneath isn't for whoever holds a locked phone.
    secureScreen.showOverLock(false);
    if (session) useOnAir.setState({}, true);
    session?.close();
    stopService?.();
    if (tell && callId) told = callsApi[tell](callId).catch(ignore);
  }

  async function askToEnd() {
    const ends = await confirm('End call?', undefined, 'End call');
    if (ends) end('Call ended', 'end');
    return ends;
  }

  function abandon(why: RtcEnd) {
    if (why === 'no microphone') alert('Microphone needed', 'A call needs the microphone.');
    else alert('Call failed', 'This call could not be set up.');
    end('Call ended', 'end');
    setState({ abandoned: true });
  }

  /**
   * Somebody rings: the other side of this call, which has lost it or has called at the same time. Of two calls that cross
   * both phones keep the one with the smaller id. What rings is shown as soon as this call has left.
   */
  function giveWay(other: string, from: string) {
    if (from !== peer._id || other === callId || getState().since) return;
    if (incoming || other < callId) end('Call ended', 'end');
  }

  /** What had to wait until its screen has left. */
  async function afterwards() {
    // Until it knows, the server may name this call in place of the one that waits.
    await told;
    await showWaitingCall();
    if (!incoming || !getState().since) return;
    // So that the next one is heard in cars and headphones: while one rings is no time to ask.
    await untilNoCall();
    await permissions.request('headset');
  }

  function showConnecting() {
    if (getState().phase === 'connecting') setState({ status: answered ? 'Connecting...' : 'Ringing...' });
  }

  /** An app that died before the two met in the channel tells nobody, and the server's ring time is over with the answer. */
  function awaitOtherSide() {
    waiting ??= setTimeout(() => getState().phase === 'connecting' && abandon('failed'), CONNECT_TIME);
  }

  function join({ token, uid = 0, ...given }: Credentials) {
    const appId = given.appId || params.appId || AGORA_APP_ID;
    const channel = given.channelName || params.channelName;
    if (!appId || !channel || !token) return abandon('failed');
    session = rtc.open({
      appId,
      channel,
      token,
      uid,
      video,
      role: 'caller',
      onJoined() {
        showConnecting();
        stopService ??= serveCall({
          title: peer.name || t('Unknown'),
          body: t(video ? 'Video call' : 'Voice call'),
          channel: CALL_CHANNEL_ONGOING,
          data: { type: 'call_ongoing' },
        });
      },
      onMemberJoined: (remoteUid) => setState({ phase: 'ongoing', remoteUid, since: getState().since ?? Date.now() }),
      // Whose app was closed couldn't tell the server.
      onMemberLeft: () => end('Call ended', 'end'),
      onEnd: (why) => (why === 'taken over' || getState().since ? end('Call ended', 'end') : abandon(why)),
    });
    useOnAir.setState({ askToEnd });
    const { microphone, camera, speaker } = getState();
    session.set({ microphone, camera, speaker });
    setState({ joined: true });
    if (incoming) awaitOtherSide();
  }

  return {
    callId,
    peer,
    video,
    store,
    askToEnd,

    begin() {
      stopVoice();
      secureScreen.enable();
      if (incoming) secureScreen.showOverLock(true);
      else if (params.token) join(params);
    },

    async answer() {
      if (getState().phase !== 'ringing') return;
      // Its sound would go on over the talk.
      void cancelCallNotification(callId);
      setState({ phase: 'connecting', status: 'Connecting...' });
      if (!(await mayTakeEngine())) return end('Declined', 'decline');
      if (ended()) return;
      callsApi.answer(callId).then(
        ({ call, ...credentials }) => {
          settleCall(callId);
          if (!ended()) join({ ...credentials, channelName: call.channelName });
        },
        (error) => {
          if (ended()) return;
          if (error instanceof HttpError && !error.status) {
            // The other side may well ring on.
            alert('Could not join', CHECK_CONNECTION);
            return setState({ phase: 'ringing', status: RINGING });
          }
          alertFailure(error, 'That call is no longer available.', 'Could not join');
          end('Call ended');
        },
      );
    },

    /** Asks the server whether it still rings here: the end may have come while there was no connection. */
    async check() {
      const active = await fetchActiveCall().catch(() => ({ _id: callId, status: 'ringing', caller: undefined }));
      // Somebody else may ring as well.
      const other = active && active._id !== callId && active.caller?._id !== peer._id;
      if (!other && (active?._id !== callId || active.status !== 'ringing') && getState().phase === 'ringing')
        end('No answer');
    },

    /** The connection is back. Whether the other side has declined meanwhile can't be asked. */
    giveUpLater() {
      if (!answered)
        setTimeout(() => !answered && getState().phase === 'connecting' && end('No answer', 'end'), LONGEST_RING);
    },

    /** Another device has answered it, or the caller has given up, and only a push says so. */
    cancel: () => getState().phase === 'ringing' && end('Call ended'),

    hangUp: () => (getState().phase === 'ringing' ? end('Declined', 'decline') : end('Call ended', 'end')),

    toggle(which: keyof Switches) {
      if (ended()) return;
      const change = { [which]: !getState()[which] };
      setState(change);
      session?.set(change);
      if (which !== 'speaker') callsApi.media(callId, getState().microphone, getState().camera).catch(ignore);
    },

    switchCamera: () => session?.switchCamera(),

    /** One of `callEvents` has come from the server. */
    hear(event: (typeof callEvents)[number], payload: unknown) {
      const told = (payload ?? {}) as { callId?: unknown; status?: unknown; from?: unknown };
      if (event === 'incomingCall') return giveWay(String(told.callId), idOf(told.from));
      if (String(told.callId) !== callId) return;
      if (event === 'callMissed') return end('No answer');
      if (event !== 'callAnswered') return end(told.status === 'declined' ? 'Call declined' : 'Call ended');
      answered = true;
      awaitOtherSide();
      showConnecting();
    },

    /** Its screen has left. */
    close() {
      end('Call ended', 'end');
      void cancelCallNotification(callId);
      secureScreen.disable();
      void afterwards();
    },
  };
}

export type Call = ReturnType<typeof createCall>;

export const callEvents = [
  'incomingCall',
  'callAnswered',
  'callEnded',
  'callParticipantDeclined',
  'callMissed',
] as const;

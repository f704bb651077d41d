import type { StyleProp, ViewStyle } from 'react-native';
import { useMicrophone } from './microphone';

export type RtcEnd = 'taken over' | 'no microphone' | 'failed';

interface RtcEvents {
  /** The channel has let us in; once. */
  onJoined?: () => void;
  /** Somebody who sends is in the channel, also from before us. Those who only receive are not told of. */
  onMemberJoined?: (uid: number) => void;
  onMemberLeft?: (uid: number) => void;
  /** The channel has turned `startSending` down after all. */
  onSendingRefused?: () => void;
  /** The session has closed by itself: never after `close`, and never before `open` has returned. */
  onEnd?: (reason: RtcEnd) => void;
}

export interface RtcOptions extends RtcEvents {
  appId: string;
  channel: string;
  /** From the server, for this channel and uid. */
  token: string;
  /** Gives another one shortly before this one runs out, which ends the session. */
  fetchToken?: () => Promise<string>;
  /** With 0 the channel picks one. */
  uid: number;
  /**
   * Everybody in a call is a "caller", and needs a microphone. In a broadcast a "broadcaster" sends what is allowed, and
   * the "audience" only receives.
   */
  role: 'caller' | 'broadcaster' | 'audience';
  /** Pictures as well as sound. Whoever has no camera, or refuses it, still sees the others. */
  video: boolean;
}

export interface Switches {
  microphone: boolean;
  camera: boolean;
  /** The loudspeaker in place of the earpiece. A browser has only one of them. */
  speaker: boolean;
}

export interface RtcSession {
  /** At first the microphone is on, and camera and speaker are on with `video`. Holds also before the join. */
  set(switches: Partial<Switches>): void;
  /** From the front camera to the back one, or back. */
  switchCamera(): void;
  /** While it is paused nothing is heard and nothing is sent. The channel and the switches stay as they are. */
  pause(paused: boolean): void;
  /**
   * One of the audience becomes a broadcaster, with a token that allows it. False without a camera, and when it was
   * stopped or closed meanwhile; rejects when the engine fails.
   */
  startSending(token: string): Promise<boolean>;
  /** Back to the audience: camera and microphone are free at once. */
  stopSending(): void;
  /** Leaves the channel and frees camera and microphone, also while it is still opening. */
  close(): void;
}

export interface PictureProps {
  /** The picture fills it. */
  style?: StyleProp<ViewStyle>;
}

/** What a session shows to the engine that runs it. */
export interface Running extends Required<Omit<RtcEvents, 'onEnd'>> {
  readonly switches: Switches & { backCamera: boolean; paused: boolean };
  /** Has to be looked at after every wait. */
  closed: boolean;
  /** Set by the engine: follows `switches`. */
  apply?: () => void;
  /** Set by the engine once it has asked to join. */
  roles?: Pick<RtcSession, 'startSending' | 'stopSending'>;
  /** Set by the engine as soon as it holds anything. */
  release?: () => void;
  end(reason: RtcEnd): void;
}

let current: Running | undefined;

/** Also for a live that is only watched, and one that waits beneath another screen. */
export const hasSession = () => !!current;

/** There is one engine: a new session ends the former, whose events stop there. */
export function openSession(options: RtcOptions, start: (running: Running) => Promise<void>): RtcSession {
  const members = new Set<number>();
  let joined = false;

  function close() {
    if (running.closed) return;
    running.closed = true;
    if (current === running) current = undefined;
    running.release?.();
    useMicrophone.setState({ call: false });
  }

  function change(switches: Partial<Running['switches']>) {
    Object.assign(running.switches, switches);
    if (!running.closed) running.apply?.();
  }

  const running: Running = {
    switches: { microphone: true, camera: options.video, speaker: options.video, backCamera: false, paused: false },
    closed: false,
    onJoined() {
      if (running.closed || joined) return;
      joined = true;
      options.onJoined?.();
    },
    onMemberJoined(uid) {
      if (running.closed || members.has(uid)) return;
      members.add(uid);
      options.onMemberJoined?.(uid);
    },
    onMemberLeft(uid) {
      if (!running.closed && members.delete(uid)) options.onMemberLeft?.(uid);
    },
    onSendingRefused() {
      if (!running.closed) options.onSendingRefused?.();
    },
    end(reason) {
      if (running.closed) return;
      close();
      options.onEnd?.(reason);
    },
  };
  const former = current;
  current = running;
  former?.end('taken over');
  useMicrophone.setState({ call: options.role !== 'audience' });
  Promise.resolve()
    .then(() => (running.closed ? undefined : start(running)))
    .catch(() => running.end('failed'));
  return {
    set: change,
    switchCamera: () => change({ backCamera: !running.switches.backCamera }),
    pause: (paused) => change({ paused }),
    async startSending(token) {
      if (!running.roles) throw new Error('The channel has not been joined');
      if (running.closed) return false;
      useMicrophone.setState({ call: true });
      const sends = await running.roles.startSending(token);
      if (!sends && !running.closed) useMicrophone.setState({ call: false });
      return sends;
    },
    stopSending() {
      if (running.closed) return;
      running.roles?.stopSending();
      useMicrophone.setState({ call: false });
    },
    close,
  };
}

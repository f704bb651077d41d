import { io } from 'socket.io-client';
import { onTestFinished, vi } from 'vitest';
import { rtcToken } from '../../localserver/core/rtc';
import { server } from './server';

type Kind = 'audio' | 'video';

/** Members come and go through the real local server, but no sound or picture passes without a browser. */
class SilentConnection {
  getTransceivers = () => [];
  addTransceiver() {}
  async setLocalDescription() {}
  close() {}
}

/**
 * Gives the page a microphone and a camera for this test. `prompt` is waited for before each is handed out, as the
 * browser's question would be.
 */
export function callDevices({ refused = [], prompt }: { refused?: Kind[]; prompt?: (kind: Kind) => unknown } = {}) {
  const tracks: { kind: Kind; enabled: boolean; live: boolean }[] = [];

  async function getUserMedia({ audio }: MediaStreamConstraints) {
    const kind: Kind = audio ? 'audio' : 'video';
    await prompt?.(kind);
    if (refused.includes(kind)) throw new DOMException('Refused', 'NotAllowedError');
    const track = { kind, enabled: true, live: true, stop: () => (track.live = false) };
    tracks.push(track);
    return { getTracks: () => [track] };
  }

  vi.stubGlobal('RTCPeerConnection', SilentConnection);
  Object.defineProperty(navigator, 'mediaDevices', { value: { getUserMedia }, configurable: true });
  onTestFinished(() => void Reflect.deleteProperty(navigator, 'mediaDevices'));

  const state = (kind: Kind) => {
    const track = tracks.find((one) => one.kind === kind && one.live);
    return !track ? 'off' : track.enabled ? 'on' : 'muted';
  };
  return { microphone: () => state('audio'), camera: () => state('video') };
}

/** Somebody else joins a channel. Gives back the way to leave it. */
export async function joinChannel(channel: string, uid: number, { sends = true } = {}) {
  const auth = { channel, uid, token: rtcToken(server.world, channel, uid, { sends }) };
  const socket = io(`${server.url}/rtc`, { auth, transports: ['websocket'], forceNew: true, reconnection: false });
  const leave = () => void socket.disconnect();
  onTestFinished(leave);
  await new Promise((joined, refused) => socket.once('joined', joined).once('connect_error', refused));
  return leave;
}

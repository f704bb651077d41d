export interface Signal {
  description?: RTCSessionDescriptionInit | null;
  candidate?: RTCIceCandidateInit;
}

interface PeerOptions {
  /** The own microphone and camera, as far as there are any. */
  tracks: () => MediaStreamTrack[];
  /** What the server says of the other side: from anybody else nothing is taken. */
  receives: boolean;
  video: boolean;
  signal: (signal: Signal) => void;
  onPicture: (picture: MediaStream) => void;
}

/** The connection to one other member. The later of the two makes the offer, so offers never cross. */
export function connectPeer({ tracks, receives, video, signal, onPicture }: PeerOptions) {
  const connection = new RTCPeerConnection();
  // Outside the tree: a voice call has no picture, and the sound goes on while the screen is drawn anew.
  const sound = document.createElement('audio');
  sound.autoplay = true;

  connection.onicecandidate = ({ candidate }) => candidate && signal({ candidate: candidate.toJSON() });
  connection.ontrack = ({ track }) => {
    if (track.kind === 'video') onPicture(new MediaStream([track]));
    else sound.srcObject = new MediaStream([track]);
  };

  const ownTrack = (line: RTCRtpTransceiver) => tracks().find(({ kind }) => kind === line.receiver.track.kind) ?? null;
  const sendTracks = () =>
    Promise.all(connection.getTransceivers().map((line) => line.sender.replaceTrack(ownTrack(line))));

  async function describe() {
    for (const line of connection.getTransceivers())
      line.direction = !receives ? 'sendonly' : ownTrack(line) ? 'sendrecv' : 'recvonly';
    await sendTracks();
    await connection.setLocalDescription();
    signal({ description: connection.localDescription });
  }

  return {
    offer() {
      connection.addTransceiver('audio');
      if (video) connection.addTransceiver('video');
      return describe();
    },
    async hear({ description, candidate }: Signal) {
      if (!description) return connection.addIceCandidate(candidate);
      await connection.setRemoteDescription(description);
      if (description.type === 'offer') await describe();
    },
    sendTracks,
    mute: (muted: boolean) => void (sound.muted = muted),
    close() {
      connection.close();
      sound.srcObject = null;
    },
  };
}

export type Peer = ReturnType<typeof connectPeer>;

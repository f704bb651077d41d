interface VideoViewProps {
  videoUri: string;
  /** "Cancel" and the phone's back control. */
  onBack: () => void;
  /** Goes on with the clip as it is. */
  onDone: () => void;
}

/** The preview of a recorded clip, in a modal of its own. It is drawn only while it is open. */
export function VideoView(_: VideoViewProps) {
  return null;
}

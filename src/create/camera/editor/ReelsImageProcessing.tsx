interface ReelsImageProcessingProps {
  photoUri: string;
  /** Its cross, and a photo that can't be opened. */
  onBack: () => void;
}

/** Makes a reel of a photo, up to its publishing. It fills its parent and has a top bar of its own. */
export function ReelsImageProcessing(_: ReelsImageProcessingProps) {
  return null;
}

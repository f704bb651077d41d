import type { ColorMatrixFilter } from '../canvas/looks';

interface VideoEditorCanvaProps {
  videoUri: string;
  selectedFilter: ColorMatrixFilter;
  /** Holds picture and sound while a sheet covers them. */
  covered?: boolean;
  /** The phone's back control, which it takes for as long as it is drawn. */
  onBack: () => void;
}

/** A clip through a look, with play and pause. It fills its parent. */
export function VideoEditorCanva(_: VideoEditorCanvaProps) {
  return null;
}

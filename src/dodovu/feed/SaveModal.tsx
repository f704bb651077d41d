import type { DodovuPost } from './records';

interface SaveModalProps {
  visible: boolean;
  savedata: DodovuPost;
  onClose: () => void;
  onSave: (post: DodovuPost) => void;
}

export const SaveModal = (_props: SaveModalProps) => null;

interface AppearanceModalProps {
  visible: boolean;
  onClose: () => void;
}

/** Day, night, or as the phone says. */
export const AppearanceModal = (_props: AppearanceModalProps) => null;

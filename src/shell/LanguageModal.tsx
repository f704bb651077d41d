interface LanguageModalProps {
  visible: boolean;
  onClose: () => void;
}

/** Where the user chooses the app's language. */
export const LanguageModal = (_props: LanguageModalProps) => null;

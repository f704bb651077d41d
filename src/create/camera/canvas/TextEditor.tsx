export interface WrittenText {
  text: string;
  fontSize: number;
  fontFamily: string;
  /** As the server gets it: draw it through `fixedColor`. */
  fontColor: string;
}

interface TextEditorProps {
  onClose: () => void;
  onDone: (written: WrittenText) => void;
}

/** Writes a new text box. It is drawn only while it is open, and its caller takes it away. */
export function TextEditor(_: TextEditorProps) {
  return null;
}

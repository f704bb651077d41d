import { useRef, useState } from 'react';
import type { TextInputSelectionChangeEvent } from 'react-native';

type Selection = TextInputSelectionChangeEvent['nativeEvent']['selection'];

/** The composer's text, and where its cursor is. */
export function useDraft() {
  const [text, setText] = useState('');
  const cursor = useRef<Selection>(undefined);
  // Only after an emoji: a cursor that is always controlled jumps while one types on Android.
  const [selection, setSelection] = useState<Selection>();

  function change(next: string) {
    setText(next);
    setSelection(undefined);
    if (!next) cursor.current = undefined;
  }

  function insert(emoji: string) {
    const { start, end } = cursor.current ?? { start: text.length, end: text.length };
    const before = text.slice(0, Math.min(start, end)) + emoji;
    setText(before + text.slice(Math.max(start, end)));
    cursor.current = { start: before.length, end: before.length };
    setSelection(cursor.current);
  }

  function onSelectionChange({ nativeEvent }: TextInputSelectionChangeEvent) {
    cursor.current = nativeEvent.selection;
    setSelection(undefined);
  }

  return { text, change, insert, selection, onSelectionChange };
}

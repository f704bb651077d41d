import { useEffect, useState } from 'react';

interface SearchOptions {
  /** Milliseconds without a key press. */
  delay?: number;
  /** A shorter text is not searched for. */
  shortest?: number;
  /** Off: spaces around the text count, and are searched for. */
  trim?: boolean;
  /** A text that has become too short leaves the last term, and with it its results. An emptied field never does. */
  keepWhenShort?: boolean;
}

/** The text to search for: what was typed, once the user pauses. `submit` neither waits nor asks for a length. */
export function useSearchAsYouType({ delay = 300, shortest = 1, trim = true, keepWhenShort }: SearchOptions = {}) {
  const [typed, setText] = useState('');
  const [term, setTerm] = useState('');
  const [waiting, setWaiting] = useState(false);
  const tidy = (text: string) => (trim ? text.trim() : text);
  const wanted = tidy(typed);

  useEffect(() => {
    if (!waiting) return;
    const timer = setTimeout(() => {
      if (wanted.length >= shortest) setTerm(wanted);
      else if (!keepWhenShort) setTerm('');
    }, delay);
    return () => clearTimeout(timer);
  }, [wanted, waiting, delay, shortest, keepWhenShort]);

  const setTyped = (text: string) => {
    setText(text);
    setWaiting(!!text);
    if (!text) setTerm('');
  };
  /** Searches at once for what is typed, or for a text that was chosen. */
  const submit = (text = typed) => {
    setText(text);
    setWaiting(false);
    setTerm(tidy(text));
  };
  return { typed, setTyped, term, submit };
}

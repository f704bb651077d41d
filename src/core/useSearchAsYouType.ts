import { useEffect, useState } from 'react';

/** The text to search for: what was typed, once the user pauses. `submit` doesn't wait. */
export function useSearchAsYouType(delay = 300, shortest = 1) {
  const [typed, setTyped] = useState('');
  const [term, setTerm] = useState('');

  useEffect(() => {
    const timer = setTimeout(() => setTerm(typed.trim().length >= shortest ? typed.trim() : ''), delay);
    return () => clearTimeout(timer);
  }, [typed, delay, shortest]);

  return { typed, setTyped, term, submit: () => setTerm(typed.trim()) };
}

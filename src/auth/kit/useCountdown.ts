import { useEffect, useState } from 'react';

/** Seconds until something may be done again, and how to start them anew. */
export function useCountdown(seconds: number) {
  const [wait, setWait] = useState({ seconds });
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    // The user is in another app meanwhile, looking for the code: timers sleep there, the clock doesn't.
    const end = Date.now() + wait.seconds * 1000;
    const timer = setInterval(() => {
      const now = Math.max(0, Math.round((end - Date.now()) / 1000));
      setLeft(now);
      if (now === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [wait]);

  const restart = (next: number) => {
    setWait({ seconds: next });
    setLeft(next);
  };
  return [left, restart] as const;
}

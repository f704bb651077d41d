import { useEffect, useState } from 'react';

/** The time, updated every minute, or as often as asked: for what says how long ago something was. */
export function useNow(every = 60_000) {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), every);
    return () => clearInterval(timer);
  }, [every]);
  return now;
}

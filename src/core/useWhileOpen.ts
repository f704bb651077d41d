import { useEffect, useRef } from 'react';

/**
 * The same function, but without effect once the component is gone. For a sheet's `onClose`: an answer that comes late
 * then closes nothing that was opened since.
 */
export function useWhileOpen<Args extends unknown[], Result>(run: (...args: Args) => Result) {
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);
  return (...args: Args) => (open.current ? run(...args) : undefined);
}

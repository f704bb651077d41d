type Listener = () => void;

const listeners = new Map<string, Set<Listener>>();

/** Tells everybody who listens to this name, before it returns. */
export function emit(name: string) {
  for (const listener of [...(listeners.get(name) ?? [])]) listener();
}

/** Gives back the function that stops listening. */
export function listen(name: string, listener: Listener) {
  const all = listeners.get(name) ?? new Set();
  listeners.set(name, all.add(listener));
  return () => {
    all.delete(listener);
  };
}

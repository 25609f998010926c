/** Listeners of one event. With `holds`, a value that nobody heard waits for the first listener. */
export function makeEvent<T>({ holds = false } = {}) {
  const listeners = new Set<(value: T) => void>();
  let held: { value: T } | undefined;
  return {
    listen(listener: (value: T) => void) {
      // The same function can be added twice. Wrapped, each is a listener that ends by itself.
      const own = (value: T) => listener(value);
      listeners.add(own);
      const waiting = held;
      held = undefined;
      if (waiting) own(waiting.value);
      return () => {
        listeners.delete(own);
      };
    },
    tell(value: T) {
      if (!listeners.size && holds) held = { value };
      listeners.forEach((listener) => listener(value));
    },
  };
}

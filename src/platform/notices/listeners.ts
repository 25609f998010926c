/** Listeners of one event. With `holds`, the latest value that nobody heard waits for the first listener. */
export function makeEvent<T>({ holds = false } = {}) {
  const listeners = new Set<(value: T) => void>();
  let held: { value: T } | undefined;
  return {
    listen(listener: (value: T) => void) {
      // The same function given twice is two listeners, and each ends by itself.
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

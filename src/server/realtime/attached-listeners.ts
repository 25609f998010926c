const attached = new Set<() => void>();

/** Runs a screen's subscription. Both the screen and the sign-out end it; the second call does nothing. */
export function attach(effect: () => void | (() => void)): () => void {
  const detach = effect();
  const end = () => {
    if (attached.delete(end)) detach?.();
  };
  attached.add(end);
  return end;
}

export const detachAll = () => attached.forEach((end) => end());

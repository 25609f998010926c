const attached = new Set<() => void>();

/** Runs a screen's subscription; the returned action ends it once, whoever calls it first. */
export function attach(effect: () => void | (() => void)): () => void {
  const detach = effect();
  const end = () => {
    if (attached.delete(end)) detach?.();
  };
  attached.add(end);
  return end;
}

export const detachAll = () => attached.forEach((end) => end());

let visible = true;
const listeners = new Set<() => void>();

export const isSplashVisible = () => visible;

export function setSplash(next: boolean) {
  if (visible === next) return;
  visible = next;
  listeners.forEach((listener) => listener());
}

export function watchSplash(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

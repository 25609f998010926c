/** Tells what another tab of the browser stores or, without a value, deletes. Returns the end of it. */
export function watchOtherTabs(changed: (key: string, value: string | undefined) => void) {
  const listen = ({ key, newValue }: StorageEvent) => {
    // The name of the store and a backslash come first.
    if (key) changed(key.slice(key.indexOf('\\') + 1), newValue ?? undefined);
  };
  window.addEventListener('storage', listen);
  return () => window.removeEventListener('storage', listen);
}

export const reload = () => location.reload();

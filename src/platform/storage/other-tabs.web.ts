import { freePage } from '../window/guard-page';

/** Tells which value another tab of the browser has changed or deleted. Returns a function that stops it. */
export function watchOtherTabs(changed: (key: string) => void) {
  const listen = ({ key }: StorageEvent) => {
    // The stored key begins with the name of the store and a backslash.
    if (key) changed(key.slice(key.indexOf('\\') + 1));
  };
  window.addEventListener('storage', listen);
  return () => window.removeEventListener('storage', listen);
}

export function reload() {
  // The page of a patient who has signed out must not stay, whatever it holds.
  freePage();
  location.reload();
}

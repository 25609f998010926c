let isFree = false;

/** Has a browser ask before it leaves a page that holds what can't come back. Returns the end of it. */
export function guardPage(hasLosses: () => boolean) {
  if (typeof document === 'undefined') return () => {};
  const ask = (event: Event) => !isFree && hasLosses() && event.preventDefault();
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}

/** For a page that has to go, whatever it holds. */
export const freePage = () => {
  isFree = true;
};

let isFree = false;

/** Has a browser ask before it leaves a page with something that can't come back. Returns the end of this. */
export function guardPage(hasLosses: () => boolean) {
  if (typeof document === 'undefined') return () => {};
  const ask = (event: Event) => !isFree && hasLosses() && event.preventDefault();
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
}

/** Lets the page go without a question, whatever it holds. */
export const freePage = () => {
  isFree = true;
};

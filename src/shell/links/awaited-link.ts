let awaited: object | undefined;

/** Makes this the link that the patient waits for. The function that it returns tells whether it still is. */
export function awaitLink() {
  const link = {};
  awaited = link;
  return () => awaited === link;
}

/** Forgets the last link, so that it doesn't open anything any more. */
export const forgetLink = () => {
  awaited = undefined;
};

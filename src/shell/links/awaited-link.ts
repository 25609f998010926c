let awaited: object | undefined;

/** Makes this the link that the patient waits for. What it returns says whether it still is. */
export function awaitLink() {
  const link = {};
  awaited = link;
  return () => awaited === link;
}

/** Whatever the last link was to open stays closed. */
export const forgetLink = () => {
  awaited = undefined;
};

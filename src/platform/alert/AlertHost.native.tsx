/** Phones draw their own alerts. */
export const AlertHost = () => null;

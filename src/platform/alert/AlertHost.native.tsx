/** Phones draw their own alerts. */
export const AlertHost = (_props: { Window: unknown }) => null;

/** Phones show notices themselves. */
export const NoticesHost = () => null;

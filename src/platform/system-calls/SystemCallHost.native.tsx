/** Phones show calls themselves. */
export const SystemCallHost = () => null;

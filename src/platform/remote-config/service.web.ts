/** Browsers keep to the defaults. */
export const fetchFromService = async (): Promise<unknown> => undefined;

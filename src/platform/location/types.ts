/** Degrees. */
export type Position = { latitude: number; longitude: number };

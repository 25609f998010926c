/** Phones get this from the panel's own properties, and from the system window around it. */
export function useDialog(_layer: unknown, _name?: string) {}

/** Phones take this from the panel's own properties and from the system modal around it. */
export function useDialog(_layer: unknown, _name?: string) {}

/** The steps of the identity check, in their order. */
export const STEPS = { who: 0, name: 1, number: 2, birthDate: 3, result: 4 } as const;

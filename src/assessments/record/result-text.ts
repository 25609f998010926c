/**
 * What a measure's result means, in a few words, such as "Mild". `extra` asks for the wording of lists. No measure has
 * its words yet.
 */
export const getResultText = (_kind: string, _total: number, _extra?: string): string => '';

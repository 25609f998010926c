/** The sum of a node that has a count for each place. Zero, negative and missing counts add nothing. */
export function sumCounts(node: unknown): number {
  if (typeof node !== 'object' || node === null) return 0;
  return Object.values(node).reduce<number>(
    (sum, count) => (typeof count === 'number' && count > 0 ? sum + count : sum),
    0,
  );
}

/** Random choices, which are always the same for a seed. */
export function choices(seed: string) {
  let state = 2166136261;
  for (const letter of seed) state = Math.imul(state ^ letter.charCodeAt(0), 16777619);
  // All choices share one state, so their order matters: an extra call changes the results of
  // those after it.
  const next = () => {
    state = Math.imul(state ^ (state >>> 15), 2246822519);
    state = Math.imul(state ^ (state >>> 13), 3266489917);
    // Unsigned and divided, this stays below 1, so oneOf never reaches past the end.
    return ((state ^= state >>> 16) >>> 0) / 2 ** 32;
  };
  next();
  return {
    oneOf: <Item>(items: readonly Item[]) => items[Math.floor(next() * items.length)]!,
    between: (low: number, high: number) => low + next() * (high - low),
    isTrue: (share = 0.5) => next() < share,
  };
}

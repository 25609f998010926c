export const emojis = ['😠', '😔', '😊', '😓', '😥', '😇', '☺\uFE0F', '🤩', '😞'];

/** How far a roll goes; 4 and 8 come half as often as the others. */
const lengths = [4, 5, 6, 7, 8];

export const someLength = () => lengths[Math.round(Math.random() * 4)]!;

/**
 * The next roll of a column that holds the list twice, in cells from its top and upwards. It may first jump back to the
 * same face in the first list, so that it never comes to the end.
 */
export function nextRoll(last: number, length: number) {
  const start = last % emojis.length;
  return { start, end: last > length ? start + length : length };
}

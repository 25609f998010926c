/*
 * Follows the column from position 0 through each roll length, checking every position it can
 * reach.
 */
import { emojis, nextRoll } from './AnimatedEmojis';

test('the column only moves up, shows the same face after a jump, and never leaves the doubled list', () => {
  const seen = new Set<number>();
  const follow = (last: number) => {
    // Positions repeat, so without this stop the recursion would not end.
    if (seen.has(last)) return;
    seen.add(last);
    for (const length of [4, 5, 6, 7, 8]) {
      const { start, end } = nextRoll(last, length);
      expect((last - start) % emojis.length).toBe(0);
      expect(end).toBeGreaterThanOrEqual(start);
      expect(end).toBeLessThan(2 * emojis.length);
      follow(end);
    }
  };
  follow(0);
  expect(seen.size).toBeGreaterThan(5);
});

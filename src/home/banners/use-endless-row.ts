import { useState } from 'react';

/**
 * Places in a row without ends, numbered from 0 in both directions, that the items fill again and again. The item in
 * view stays there when the list changes, as when more of it has been loaded.
 */
export function useEndlessRow<Item>(items: Item[], idOf: (item: Item) => string) {
  const [row, setRow] = useState({ place: 0, start: 0, shown: items[0] && idOf(items[0]) });
  const indexAt = (at: number, start: number) =>
    (((at - start) % items.length) + items.length) % items.length;

  const { place, start, shown } = row;
  const current = items[indexAt(place, start)];
  if (current && idOf(current) !== shown) {
    const index = items.findIndex((item) => idOf(item) === shown);
    setRow(index < 0 ? { ...row, shown: idOf(current) } : { ...row, start: place - index });
  }
  const itemAt = (at: number) => items[indexAt(at, start)]!;
  return {
    place,
    itemAt,
    turnTo: (next: number) => setRow({ place: next, start, shown: idOf(itemAt(next)) }),
  };
}

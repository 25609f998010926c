/** Browsers have this function. Phones lack it, and the first sorted list would end the app. */
function toSorted<Item>(this: Item[], compare?: (one: Item, other: Item) => number) {
  return Array.from(this).sort(compare);
}

// A plain property would show up in loops over the keys of a list.
if (!Array.prototype.toSorted) {
  Object.defineProperty(Array.prototype, 'toSorted', { value: toSorted, configurable: true, writable: true });
}

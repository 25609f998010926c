/** Browsers have this one; on phones the first list that is put in order would end the app. */
function toSorted<Item>(this: Item[], compare?: (one: Item, other: Item) => number) {
  return Array.from(this).sort(compare);
}

// A plain property would turn up wherever the keys of a list are walked through.
if (!Array.prototype.toSorted) {
  Object.defineProperty(Array.prototype, 'toSorted', { value: toSorted, configurable: true, writable: true });
}

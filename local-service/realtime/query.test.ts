/*
 * Checks which entries select keeps for different ranges, limits and sort orders, with one small
 * tree for all cases.
 */
import { select, type WireQuery } from './query';

/**
 * The entry d has no "at" and 10 has no "type", to cover sorting by a missing child.
 */
const messages = {
  a: { at: 3, type: 'text' },
  b: { at: 1, type: 'image' },
  c: { at: 2, type: 'text' },
  d: { type: 'text' },
  10: { at: 2.5 },
  9: { at: 9 },
};

test.each<[string, WireQuery, string[]]>([
  ['the last by key', { l: 2, vf: 'r' }, ['c', 'd']],
  ['the first by key, numbers before texts', { l: 3, vf: 'l' }, ['9', '10', 'a']],
  ['the last by a child', { i: 'at', l: 2, vf: 'r' }, ['9', 'a']],
  ['one value of a child', { i: 'type', sp: 'text', sin: true, ep: 'text', ein: true }, ['a', 'c', 'd']],
  ['after a value', { i: 'at', sp: 2, sin: false }, ['9', '10', 'a']],
  ['before a value, those without one first', { i: 'at', ep: 2, ein: false }, ['b', 'd']],
  ['from a value and key on', { i: 'at', sp: 2, sn: 'd', sin: true }, ['9', '10', 'a']],
  ['up to a key', { i: '.key', ep: 'b', ein: true }, ['9', '10', 'a', 'b']],
  ['nothing that fits', { i: 'at', sp: 10, sin: true }, []],
])('selects %s', (_what, query, keys) => {
  // Both sides are sorted, so the order of the result isn't tested. An empty selection is
  // undefined, hence the fallback.
  expect(Object.keys(select(messages, query) ?? {}).toSorted()).toEqual(keys.toSorted());
});

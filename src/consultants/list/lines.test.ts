/*
 * Checks how the list is cut into lines, how consultant types become chips, and which tabs a route
 * gets. The cases call the functions directly with plain data, so nothing is rendered.
 */
import { type ConsultantCardItem } from '@/consultants/search';
import { envConfig } from '@/foundation/env-config';
import { readNamed } from '@/server/consultants';
import { tabsOf } from '@/consultants/tabs/tab-descriptors';
import { linesOf } from './ConsultantRow';
import { typeOptions, typesOfRoute } from './consultant-types';

/**
 * Each id equals its index, so the eleventh consultant has the id '10'.
 */
const people = Array.from({ length: 25 }, (_, at) => ({ _id: String(at) }) as ConsultantCardItem);
/**
 * Gives the first id of each line that offers help; returning an empty array makes flatMap drop
 * the other lines.
 */
const offers = (columns: number, mayOfferHelp: boolean) =>
  linesOf(people, columns, mayOfferHelp).flatMap(({ items, offersHelp }) =>
    offersHelp ? items[0]!._id : [],
  );

// Ten consultants precede the line starting at '10', in either layout. In two columns 25 people
// leave one over, so the last line holds a single item.
test('help with choosing comes after every tenth consultant, in one column and in two', () => {
  expect(offers(1, true)).toEqual(['10', '20']);
  expect(offers(2, true)).toEqual(['10', '20']);
  expect(offers(1, false)).toEqual([]);
  expect(linesOf(people, 2, true).at(-1)!.items).toHaveLength(1);
});

/**
 * The doctors' type comes first here, so slice(1) below leaves two types and gets no chips.
 */
const types = [envConfig.TypesDoctorID, 'b', 'c'].map((_id) => readNamed({ _id, name: `type ${_id}` }));

test('type chips split three types into doctors and the others, and offer nothing for any other number', () => {
  expect(typeOptions(types, false).map(({ value }) => value)).toEqual([envConfig.TypesDoctorID, 'b,c']);
  expect(typeOptions(types, true).map(({ value }) => value)).toEqual([envConfig.TypesDoctorID, 'b', 'c']);
  expect(typeOptions(types.slice(1), false)).toEqual([]);
});

// 'gone' matches no type and is dropped; the order 'c', 'b' comes from the route and not from the
// types.
test.each<[string, string[], string[]]>([
  ['the types of the route that exist, in its order', ['c', 'gone', 'b'], ['c', 'b']],
  ['the usual pair when none of them exists', ['gone'], ['therapists', 'doctors']],
  ['the usual pair for a route without types', [], ['therapists', 'doctors']],
])('tabs are %s, mirrored in Arabic', (_what, ids, names) => {
  const tabs = (rtl: boolean) => tabsOf(typesOfRoute(types, ids), rtl).map(({ name }) => name);
  expect(tabs(false)).toEqual(names);
  expect(tabs(true)).toEqual(names.toReversed());
});

import { envConfig } from '@/foundation/env-config';
import { readNamed } from '@/server/consultants';
import { tabsOf } from '../tabs/ConsultantsTapNavigator';
import { helpAbove } from './ConsultantRows';
import { typeOptions, typesOfRoute } from './consultant-types';

test('help with choosing comes after every tenth consultant', () => {
  const offers = Array.from({ length: 25 }, (_, at) => at).filter((at) => helpAbove(at));
  expect(offers).toEqual([10, 20]);
});

const types = [envConfig.TypesDoctorID, 'b', 'c'].map((_id) => readNamed({ _id, name: `type ${_id}` }));

test('type chips split three types into doctors and the others, and offer nothing for any other number', () => {
  expect(typeOptions(types, false).map(({ value }) => value)).toEqual([envConfig.TypesDoctorID, 'b,c']);
  expect(typeOptions(types, true).map(({ value }) => value)).toEqual([envConfig.TypesDoctorID, 'b', 'c']);
  expect(typeOptions(types.slice(1), false)).toEqual([]);
});

test.each<[string, string[], string[]]>([
  ['the types of the route that exist, in its order', ['c', 'gone', 'b'], ['c', 'b']],
  ['the usual pair when none of them exists', ['gone'], ['therapists', 'doctors']],
  ['the usual pair for a route without types', [], ['therapists', 'doctors']],
])('tabs are %s, mirrored in Arabic', (_what, ids, names) => {
  const tabs = (rtl: boolean) => tabsOf(typesOfRoute(types, ids), rtl).map(({ name }) => name);
  expect(tabs(false)).toEqual(names);
  expect(tabs(true)).toEqual(names.toReversed());
});

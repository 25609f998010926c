import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createElement } from 'react';
import { strings } from '.';
import { stringTables } from './tables';

test('templates are filled by name, by position and with elements in place', () => {
  expect(strings.formatString('{val} Rs/15 min', { val: 77.5 })).toBe('77.5 Rs/15 min');
  expect(strings.formatString('{0} off for {1}', 20, 'an hour')).toBe('20 off for an hour');
  expect(strings.formatString('{amount} for {time}', 20, 'an hour')).toBe('20 for an hour');
  expect(strings.formatString('no placeholder', {})).toBe('no placeholder');
  const link = createElement('b', null, 'terms');
  expect(strings.formatString('Read the {text} first', { text: link })).toEqual([
    'Read the ',
    link,
    ' first',
  ]);
});

const source = join(__dirname, '../..');
const filesIn = (folder: string) =>
  readdirSync(join(source, folder), { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file));

/** By key: the files that define it. */
function findOwners() {
  const owners: Record<string, string[]> = {};
  for (const file of filesIn('.').filter((name) => name.endsWith('/strings.ts'))) {
    const exported: Record<string, { en: object }> = jest.requireActual(join(source, file));
    for (const { en } of Object.values(exported)) {
      for (const key of Object.keys(en)) (owners[key] ??= []).push(file);
    }
  }
  return owners;
}

test('a key exists once in the whole app', () => {
  const owners = findOwners();
  expect(Object.entries(owners).filter(([, found]) => found.length > 1)).toEqual([]);
  expect(Object.keys(stringTables.en).sort()).toEqual(Object.keys(owners).sort());
});

test('the way in needs no text that is loaded after it', () => {
  const owners = findOwners();
  const isLater = (key: string) =>
    owners[key] && !/^(foundation|server|shell|sign-in|ui-kit)\//.test(owners[key][0] ?? '');
  const files = ['sign-in', 'ui-kit', 'platform', 'server/account', 'server/failures'].flatMap(filesIn);
  const used = files
    .filter((file) => /(?<!test)\.tsx?$/.test(file))
    .flatMap((file) =>
      [...readFileSync(join(source, file), 'utf8').matchAll(/\bstrings\.(\w+)/g)].map(([, key = '']) => ({
        file,
        key,
      })),
    );
  expect(used.filter(({ key }) => isLater(key))).toEqual([]);
});

test('the Arabic family codes count in the forms agreed on', () => {
  strings.setLanguage('ar');
  const start = (count: number) => strings.familyCodes(count).slice(0, 18);
  expect([0, 1, 2, 3, 9, 10, 11].map(start)).toEqual([
    'تم استخدام أكواد ا',
    'لديك رمز تحقق لأعض',
    'لديك رمزان تحقق لأ',
    'لديك 3 رمز تحقق لأ',
    'لديك 9 رمز تحقق لأ',
    'لديك 10 رموز تحقق ',
    'لديك 11 رموز تحقق ',
  ]);
  strings.setLanguage('en');
  expect([strings.getLanguage(), strings.BookMethod]).toEqual(['en', 'Booking Method']);
});

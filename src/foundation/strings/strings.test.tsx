import { createElement } from 'react';
import { strings } from '.';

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

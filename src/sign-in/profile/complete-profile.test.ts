import { strings } from '@/foundation/strings';
import { profileEmailError, nameError } from './CompleteProfileModal';

test.each([
  ['', false],
  ['   ', false],
  ['ن'.repeat(25), true],
  [`  ${'ن'.repeat(25)}  `, true],
  ['ن'.repeat(26), false],
])('the name "%s" can be sent: %s', (name, isFine) => {
  expect(nameError(name) === '').toBe(isFine);
});

test.each([
  ['', ''],
  ['a.b_c-d1@example.com', ''],
  ['noura@my-company.com.sa', ''],
  ['noura@intranet', ''],
  ['noura..q@example.com', 'enterValidEmail'],
  ['1noura@example.com', 'enterValidEmail'],
  ['noura-@example.com', 'enterValidEmail'],
  ['noura@example2.com', 'enterValidEmail'],
  ['noura@e', 'enterValidEmail'],
  ['noura@example.c', 'enterValidEmail'],
  ['noura@example.online', 'enterValidEmail'],
  [`${'n'.repeat(65)}@example.com`, 'usedEmailError'],
] as const)('the e-mail "%s" gets the answer "%s"', (email, answer) => {
  expect(profileEmailError(email)).toBe(answer && strings[answer]);
});

test('no input keeps the phone busy', () => {
  const start = performance.now();
  for (const piece of ['a', 'a.', 'a1', 'a@', 'a-a', '.aa']) {
    for (const lead of ['', 'a@', 'a@a']) profileEmailError(`${lead}${piece.repeat(100_000)}!`);
    profileEmailError(`a@a${piece.repeat(250)}`.slice(0, 250) + '!');
  }
  expect(performance.now() - start).toBeLessThan(500);
});

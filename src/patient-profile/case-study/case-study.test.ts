/*
 * Checks the rules of the questionnaire without drawing anything: which pages are asked, which
 * choices turn the page, and how an answer is merged into those already recorded. The first two
 * run on the real pages from getPages, so changing a page there can break an expectation here.
 */
import { type FamilyMemberRecord } from '@/foundation/store';
import { askedPages, completesPage } from './asked-pages';
import { getPages } from './get-pages';
import { recordedAnswer } from './use-case-study';

/**
 * At 16 this member is below the adult age, so `pages` lacks '-13' and '-12'.
 */
const member = { _id: 'm', name: 'Lina', age: '16' } as FamilyMemberRecord;
const pages = getPages(member);
const asked = (values: object, asksBasics = false) =>
  askedPages(pages, { ...values }, asksBasics).map(({ id }) => id);

test('follow-up pages come with a "yes", and the basic ones only for a member who was never asked', () => {
  expect(asked({ didReviewPsychology: 'true' }).some((id) => Number(id) < 0)).toBe(false);
  expect(asked({}, true)).not.toContain('-15');
  expect(asked({ didReviewPsychology: 'true' }, true).slice(0, 2)).toEqual(['-16', '-15']);
  expect(asked({ haveYouThinkSuicide: 'true' })).toContain('4');
  expect(asked({ haveYouThinkSuicide: 'no-prefer' })).not.toContain('4');
  // The answers are saved when the last page is left, so there must always be one.
  expect(askedPages(pages, {}, false).at(-1)!.isLastPage).toBe(true);
  // The rules look pages up by id, so a repeated id would put two pages under one rule.
  expect(new Set(pages.map(({ id }) => id)).size).toBe(pages.length);
});

// Page '3' goes on with 'no-prefer' because it offers three answers, while 'true' uncovers its
// help and stays. Page '12' has two questions, so 'mother' alone doesn't complete it.
test.each([
  ['1', 0, 'weeks', true],
  ['1', 0, null, false],
  ['3', 0, 'false', true],
  ['3', 0, 'no-prefer', true],
  ['3', 0, 'true', false],
  ['4', 0, 'false', false],
  ['-4', 0, 'true', false],
  ['-4', 0, 'false', true],
  ['9', 1, 'true', false],
  ['12', 0, 'mother', false],
] as const)('page %s, question %i: %s leads on: %s', (id, at, value, leads) => {
  const page = pages.find((entry) => entry.id === id)!;
  expect(completesPage(page, page.questions[at]!, value, {})).toBe(leads);
});

// The same kind of update appends an unknown id, replaces a known one in place, and removes when
// given a bare id.
test('a changed relative keeps the place in the list', () => {
  const [one, two] = [
    { id: '1', age: '40' },
    { id: '2', age: '9' },
  ];
  const list = recordedAnswer(recordedAnswer(undefined, one, 'new-member'), two, 'new-member');
  expect(list).toEqual([one, two]);
  expect(recordedAnswer(list, { id: '1', age: '41' }, 'new-member')).toEqual([{ id: '1', age: '41' }, two]);
  expect(recordedAnswer(list, '1', 'new-member')).toEqual([two]);
  expect(recordedAnswer(['sleep', 'anger'], 'sleep', 'mcq')).toEqual(['anger']);
});

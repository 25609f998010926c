import { act, screen, waitFor } from '@testing-library/react';
import { showInAppReview } from '@/foundation/constants';
import { navigationRef } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

jest.mock('@/foundation/constants', () => ({
  ...jest.requireActual<object>('@/foundation/constants'),
  showInAppReview: jest.fn(),
}));

const service = signedInService();
const program = 'A program that may help you';
const course = 'A course about shyness';
const specialists = 'Talk to a specialist';
const parts = ['Reference:', program, course, specialists, 'How your results changed'];

/** What stands there, from top to bottom. */
const shown = () =>
  [...document.body.querySelectorAll('*')]
    .flatMap(({ childNodes }) => [...childNodes])
    .filter((node) => node.nodeType === Node.TEXT_NODE)
    .map((node) => node.textContent!.trim())
    .filter((text) => parts.includes(text));

const factor = {
  title: 'Goals in life',
  total: 63,
  result: 20,
  probabilityResult: 'Low' as const,
  desc: 'Begin small.',
};

test.each([
  ['GAD', ['Reference:', 'How your results changed', specialists]],
  ['shyness', ['How your results changed', course, specialists]],
  ['meaning-of-life-test', [program, 'How your results changed', 'Reference:']],
  ['psychological-wellBeing-test', [program, 'How your results changed', 'Reference:', specialists]],
  ['love-language-test', ['How your results changed', specialists]],
])('what goes with a result of %s', async (test, expected) => {
  await openScreen('myTestResualt', { test, total: 3, resualtText: 'x', contentDetails: [factor] });
  await waitFor(() => expect(shown()).toEqual(expected));
  const hasFactors = expected.includes(program);
  expect(screen.queryAllByText(factor.title)).toHaveLength(hasFactors ? 1 : 0);
  if (!hasFactors) return;
  await press('Goals in life: 20 of 63, low');
  expect(screen.getByText(factor.desc)).toBeTruthy();
});

test('the next attempt begins without the answers; the store is asked for stars when the result is left', async () => {
  const type = 'set-user-GeneralizedAnxiety-Disorder-Assessment-alwaysFeelScare';
  const answer = () => store.getState().GeneralizedAnxietyDisorderAssessment.alwaysFeelScare;
  store.dispatch({ type, payload: 2 });
  await openScreen('myTestResualt', { test: 'GAD', total: 12 });
  await waitFor(() => expect(answer()).toBeNull());
  // Somebody has begun again, on top of the result.
  act(() => void store.dispatch({ type, payload: 1 }));
  expect(answer()).toBe(1);
  jest.mocked(showInAppReview).mockClear();
  act(() => navigationRef.goBack());
  expect(showInAppReview).toHaveBeenCalledTimes(1);
});

test('after an answer about self-harm the help comes first, and nobody is asked for stars', async () => {
  await openScreen('myTestResualt', { test: 'PHQ', total: 3, needsHelp: true });
  const level = await screen.findByRole('img', { name: 'Depression: 3, Very low total' });
  const emergencies = screen.getByRole('button', { name: 'Saudi Red Crescent – For emergencies, 997' });
  expect(emergencies.compareDocumentPosition(level)).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
  jest.mocked(showInAppReview).mockClear();
  act(() => navigationRef.goBack());
  expect(showInAppReview).not.toHaveBeenCalled();
});

test('what couldn’t be read is left out, and the result stays', async () => {
  for (const path of [
    'v2.0/api/tests',
    'v2.0/api/tests/testResults',
    'v2.0/api/consultants/top-consultants',
    'v2.0/api/programs/:id',
    'v2.0/api/appointments/instant-appointments/discount-eligibility',
  ]) {
    await service.fail({ path, status: 500 });
  }
  await openScreen('myTestResualt', { test: 'psychological-wellBeing-test', total: 50, contentDetails: [] });
  await waitFor(() => expect(shown()).toEqual(['Reference:']));
  expect(screen.getByRole('img', { name: /: 50, Average$/ })).toBeTruthy();
  expect(screen.queryByText('Instant session')).toBeNull();
});

test('a patient who gets an instant session for less is led to it with the discount', async () => {
  const path = 'v2.0/api/appointments/instant-appointments/discount-eligibility';
  await service.fail({ path, status: 200, body: { isEligible: true } });
  await openScreen('myTestResualt', { test: 'PHQ', total: 12 });
  await waitFor(() => expect(screen.getByText('Instant session')).toBeTruthy());
  act(() => screen.getByText('Instant session').click());
  expect(inFront()).toMatchObject({
    name: 'instant-consultants-screen',
    params: { isInstantOfferEligible: true },
  });
});

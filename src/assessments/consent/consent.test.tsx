import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { AlertHost } from '@/platform/alert';
import { recorder } from '@/platform/sinks';
import { setSessionEnding } from '@/server/session/ending';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { findScale } from '../scales/catalogue';
import { gad } from '../scales/gad';

const service = signedInService();
const { answers } = findScale('kind', 'gad-test')!;

const openAnswered = () => {
  for (const question of gad.questions) store.dispatch(answers.give(question, question.choices[2]!));
  return openScreen('canShare', { test: 'GAD' });
};
afterEach(() => {
  cleanup();
  store.dispatch(answers.reset);
});

test('hasty presses save once, with the first choice, and the result takes the screen’s place', async () => {
  await openAnswered();
  recorder.clear();
  const buttons = ['No, don’t share', 'No, don’t share', 'Yes, share them'];
  await act(async () => buttons.forEach((name) => fireEvent.click(screen.getByText(name))));
  await waitFor(() => expect(inFront()?.name).toBe('myTestResualt'));
  expect(inFront()!.params).toMatchObject({ test: 'GAD', total: 14, resualtText: 'Moderate anxiety' });
  const saves = await service.requests('v2.0/api/tests/gad');
  expect(saves.map(({ body }) => (body as { acceptToShareData: boolean }).acceptToShareData)).toEqual([
    false,
  ]);
  const told = recorder.calls.map(({ arguments: [event] }) => event);
  expect(told.filter((event) => event === 'Measurement Test Completed')).toHaveLength(2);
});

test.each([
  [3, 'stand there before anything is saved'],
  [0, 'are missing after other answers'],
])('with %i for thoughts of death, the numbers to call %s', async (thinkingToHarmYourSelf) => {
  const depression = findScale('kind', 'phq-test')!.answers;
  store.dispatch(depression.fill({ thinkingToHarmYourSelf }));
  await openScreen('canShare', { test: 'PHQ' });
  expect(screen.queryAllByRole('button', { name: /997/ })).toHaveLength(thinkingToHarmYourSelf ? 1 : 0);
  act(() => void store.dispatch(depression.reset));
});

test('a patient who has signed out meanwhile is shown no result', async () => {
  await openAnswered();
  await service.fail({
    path: 'v2.0/api/tests/gad',
    method: 'POST',
    status: 200,
    body: { total: 3 },
    delayMs: 300,
  });
  await press('Yes, share them');
  act(() => {
    setSessionEnding(true);
    store.dispatch({ type: 'auth-reset' });
    setSessionEnding(false);
  });
  await new Promise((resolve) => void setTimeout(resolve, 600));
  expect(inFront()?.name).toBe('canShare');
  expect(store.getState().GeneralizedAnxietyDisorderAssessment.total).toBeNull();
});

/** Presses "yes", and on a new visit "no", after the reply to the "yes" got lost. */
async function changeMind(test: string, path: string, method: 'POST' | 'PUT' = 'POST') {
  await service.fail({ path, method, status: 500, body: {}, times: 1 });
  const before = (await service.requests(path)).length;
  await openScreen('canShare', { test });
  await press('Yes, share them');
  await screen.findByText('That didn’t work. Your answers are still here, so please try again.');
  cleanup();
  await openScreen('canShare', { test });
  await press('No, don’t share');
  return async () =>
    (await service.requests(path))
      .slice(before)
      .map(({ method: how, body }) => [how, (body as { acceptToShareData: boolean }).acceptToShareData]);
}
const history = 'v2.0/api/tests';
const savedNow = (kind: string, total: number) => ({
  path: history,
  status: 200,
  body: { data: [{ _id: 'r', kind, total, createdAt: new Date().toISOString() }], page: 1, pageCount: 1 },
});

test('a "no" after a lost "yes" ends the sharing of what that has saved', async () => {
  for (const question of gad.questions) store.dispatch(answers.give(question, question.choices[2]!));
  await service.fail(savedNow('gad-test', 14));
  const sent = await changeMind('GAD', 'v2.0/api/tests/gad');
  await waitFor(() => expect(inFront()).toMatchObject({ name: 'myTestResualt', params: { total: 14 } }));
  expect(await sent()).toEqual([
    ['POST', true],
    ['PUT', false],
  ]);
});

test('where the sharing can’t be ended, the patient is told and nothing is saved twice', async () => {
  await service.fail(savedNow('shyness-scale-test', 40));
  const sent = await changeMind('shyness', 'v2.0/api/tests/shyness-scale-tests');
  render(<AlertHost Window={SheetWindow} />);
  await screen.findByText('Your answers were saved and shared at your first press.');
  expect(inFront()?.name).toBe('canShare');
  fireEvent.click(screen.getByRole('button', { name: 'OK' }));
  await waitFor(() => expect(inFront()).toMatchObject({ name: 'myTestResualt', params: { total: 40 } }));
  expect(await sent()).toEqual([['POST', true]]);
});

test('what may be saved already is sent again only once the server has said that it isn’t', async () => {
  for (const question of gad.questions) store.dispatch(answers.give(question, question.choices[2]!));
  await service.fail({ path: history, status: 500, body: {}, times: 1 });
  const sent = await changeMind('GAD', 'v2.0/api/tests/gad');
  await screen.findByText('That didn’t work. Your answers are still here, so please try again.');
  expect(await sent()).toEqual([['POST', true]]);
  await press('Close');
  await press('No, don’t share');
  await waitFor(() => expect(inFront()).toMatchObject({ name: 'myTestResualt', params: { total: 14 } }));
  expect(await sent()).toEqual([
    ['POST', true],
    ['POST', false],
  ]);
});

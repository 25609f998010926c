import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { recorder } from '@/platform/sinks';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';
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

test('whoever has signed out meanwhile is shown no result', async () => {
  await openAnswered();
  await service.fail({
    path: 'v2.0/api/tests/gad',
    method: 'POST',
    status: 200,
    body: { total: 3 },
    delayMs: 300,
  });
  await press('Yes, share them');
  act(() => void store.dispatch({ type: 'auth-reset' }));
  await new Promise((resolve) => void setTimeout(resolve, 600));
  expect(inFront()?.name).toBe('canShare');
  expect(store.getState().GeneralizedAnxietyDisorderAssessment.total).toBeNull();
});

test.each([
  ['are there', () => new Date().toISOString(), [true, false]],
  ['aren’t there', () => '2024-03-05T10:30:00.000Z', [true, false, false]],
])('answers whose reply got lost, and that %s', async (_case, newest, expected) => {
  const path = 'v2.0/api/tests/gad';
  await service.fail({ path, method: 'POST', status: 500, body: {}, times: 2 });
  const data = [{ _id: 'r', kind: 'gad-test', total: 14, createdAt: newest() }];
  await service.fail({ path: 'v2.0/api/tests', status: 200, body: { data, page: 1, pageCount: 1 } });
  const before = (await service.requests(path)).length;
  await openAnswered();
  // Another choice is always sent.
  for (const choice of ['Yes, share them', 'No, don’t share']) {
    await press(choice);
    await screen.findByText('That didn’t work. Your answers are still here, so please try again.');
    await press('Close');
  }
  await press('No, don’t share');
  await waitFor(() => expect(inFront()).toMatchObject({ name: 'myTestResualt', params: { total: 14 } }));
  const saves = (await service.requests(path)).slice(before);
  expect(saves.map(({ body }) => (body as { acceptToShareData: boolean }).acceptToShareData)).toEqual(
    expected,
  );
});

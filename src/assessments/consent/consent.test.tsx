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

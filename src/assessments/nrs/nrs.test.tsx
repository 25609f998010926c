import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { pause } from '@/foundation/here';
import { store } from '@/foundation/store';
import { setNoLoginUser } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';
import { type Question } from '../scales/contents';
import { questions } from './questions';

const service = signedInService();
const PATH = 'v2.0/api/tests/narcissistic-relation-tests';

const choose = (side: string, { choices }: Question, times = 1) => {
  const answer = screen.getByLabelText(choices.find(({ value }) => value === side)!.label.en);
  return act(async () => {
    for (let pressed = 0; pressed < times; pressed += 1) fireEvent.click(answer);
  });
};

test('a guest signs in before anything is sent, and what fails can be sent again, once', async () => {
  const session = await service.session();
  act(() => {
    store.dispatch({ type: 'auth-reset' });
    store.dispatch(setNoLoginUser(true));
  });
  await openScreen('nrs');
  for (const question of questions) {
    // A page takes no tap before it has come.
    await act(() => pause(350));
    await choose('victim', question);
  }
  const { isNoUserLoginModalOpen, noUserLoginModalOpenCallBack: goOn } = store.getState().utils;
  expect(isNoUserLoginModalOpen).toBe(true);
  expect(await service.requests(PATH)).toEqual([]);

  await service.fail({ path: PATH, status: 200, body: { status: 'both' }, times: 1 });
  act(() => {
    store.dispatch({ type: 'auth-user', payload: session });
    store.dispatch(setNoLoginUser(false));
    goOn?.();
  });
  await screen.findByText(strings.someThingWentWrong);
  await press(strings.close);
  await choose('victim', questions.at(-1)!, 2);
  await waitFor(() => expect(inFront()).toMatchObject({ name: 'nrs-result', params: { result: 'victim' } }));
  // What was kept for the sign-in comes later than the patient's own press.
  await act(async () => {
    goOn?.();
    await pause(1000);
  });
  const sent = await service.requests(PATH);
  const all = Object.fromEntries(questions.map(({ key }) => [key, 'victim']));
  expect(sent.map(({ body }) => body)).toEqual([all, all]);
});

test.each([
  ['narcissistic', () => strings.tryNpd, 'toMyGAD'],
  ['victim', () => strings.ok, 'home-bottom-tabs'],
  ['neutral', () => strings.ok, 'home-bottom-tabs'],
] as const)('the result "%s" leads on', async (result, button, route) => {
  await openScreen('nrs-result', { result });
  fireEvent.click(screen.getByText(button()));
  await waitFor(() => expect(inFront()?.name).toBe(route));
});

import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { pause } from '@/foundation/here';
import { navigate, navigationRef } from '@/foundation/navigation';
import { getMyPrograms } from '@/server/programs';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';

const service = signedInService();
const answers = 'v2.0/api/answers';
const completion = 'api/complete-quiz';

/** The first exercise asks for a point, a choice and a text; the last one for a text, a point and a text. */
async function openQuiz(which: 'first' | 'last', language: 'ar' | 'en' = 'en') {
  const [joined] = (await getMyPrograms(1)).data;
  const stages = joined!.mileStone.filter(({ quizzes }) => quizzes.length);
  const stage = stages.at(which === 'first' ? 0 : -1)!;
  const ids = {
    quizId: stage.quizzes[0]!.quiz._id,
    programSubscriptionId: joined!._id,
    mileStoneId: stage._id,
  };
  await openScreen('program-questions', ids, language);
  return ids;
}

const thought = 'Write down a thought that kept coming back today.';
const toFriend = 'What would you say to a friend who thinks this?';
const field = (question: string) => screen.getByLabelText<HTMLTextAreaElement>(`Your answer: ${question}`);
const write = (question: string, value: string) => fireEvent.change(field(question), { target: { value } });

/** Waits until the page has turned: a tap right after that still means the page before. */
async function arrive(question: string) {
  const page = () => screen.getByText(question).closest('[aria-hidden]');
  await waitFor(() => expect(page()?.getAttribute('aria-hidden')).not.toBe('true'));
  await act(() => pause(350));
}
async function turn(button: string, to: string) {
  await press(button);
  await arrive(to);
}

const bodies = async (path: string) => (await service.requests(path)).map(({ body }) => body as object);
const sent = async () => (await bodies(answers)).map((body) => (body as { answer: unknown }).answer);

test('an answer that got lost goes out with the last one, and only then is the exercise complete', async () => {
  const ids = await openQuiz('last');
  await screen.findByText(thought);
  write(thought, '   ');
  expect(field(thought).value).toBe('');
  write(thought, 'It was my fault');
  await service.fail({ path: answers, status: 500, times: 1 });
  await turn('Continue', 'How far do you believe it now?');
  // The patient finds what they wrote when they go back to it.
  expect(field(thought).value).toBe('It was my fault');
  await turn('Continue', toFriend);

  write(toFriend, 'It was not yours alone');
  await service.fail({ path: completion, status: 500, times: 1 });
  await press('Continue');
  await screen.findByText(/aren’t all sent yet/);
  expect(await sent()).toEqual(['It was my fault', 1, 'It was my fault', 'It was not yours alone']);
  await press('Try again');
  await screen.findAllByText(/Your answers are saved/);
  expect(await sent()).toHaveLength(4);
  expect(await bodies(completion)).toEqual([ids, ids]);
  await press('OK');
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));

  // A patient who only reads their answers later sends nothing.
  act(() => navigate('program-questions', ids));
  await screen.findByText('It was my fault');
  await turn('Continue', 'How far do you believe it now?');
  await turn('Continue', toFriend);
  await press('Continue');
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
  expect([(await sent()).length, (await bodies(completion)).length]).toEqual([4, 2]);

  // An answer that was emptied and left like that isn't lost either.
  act(() => navigate('program-questions', ids));
  await screen.findByText('It was my fault');
  fireEvent.click(screen.getAllByText('Edit')[0]!);
  write(thought, '');
  await press('Back');
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
  act(() => navigate('program-questions', ids));
  fireEvent.click((await screen.findAllByText('Edit'))[0]!);
  expect(field(thought).value).toBe('It was my fault');
});

test('only one step at a time, whatever is pressed, and a choice made on the way back stays', async () => {
  const ids = await openQuiz('first');
  await screen.findByText('How heavy was your week?');
  await press('Continue', 2);
  await arrive('When does it weigh on you most?');
  const choice = (name: string) => screen.getByLabelText(name, { selector: '[role=radio]' });
  fireEvent.click(choice('In the evening'));
  fireEvent.click(choice('In the morning'));
  expect(choice('In the evening').getAttribute('aria-checked')).toBe('true');
  await turn('Back to the question before', 'How heavy was your week?');
  await act(() => pause(600));
  expect(await sent()).toEqual([1]);

  await press('Back');
  await waitFor(() => expect(inFront()?.name).toBe('home-bottom-tabs'));
  act(() => navigate('program-questions', ids));
  await screen.findByText('How heavy was your week?');
  await turn('Continue', 'When does it weigh on you most?');
  expect(choice('In the evening').getAttribute('aria-checked')).toBe('true');
  // The choice turns the page by itself.
  fireEvent.click(choice('Before I sleep'));
  await waitFor(async () => expect(await sent()).toEqual([1, 'Before I sleep']));
});

test('a patient who leaves while an answer is being sent finds it when they come back', async () => {
  const ids = await openQuiz('first');
  await screen.findByText('How heavy was your week?');
  fireEvent.click(screen.getByText('07'));
  await service.fail({ path: answers, delayMs: 800, times: 1 });
  await press('Continue');
  act(() => navigationRef.goBack());
  act(() => navigate('program-questions', ids));
  await screen.findByText('How heavy was your week?');
  await act(() => pause(900));
  screen.getByText('7');
  expect(await sent()).toEqual([7]);
});

test('a point of an Arabic scale is sent as the number that is read', async () => {
  await openQuiz('first', 'ar');
  await screen.findByText('كم كان أسبوعك ثقيلًا؟');
  fireEvent.click(screen.getByText('03'));
  await press('متابعة');
  await waitFor(async () => expect(await sent()).toEqual([3]));
});

test('an exercise that can’t be read can be tried again', async () => {
  await service.fail({ path: 'v2.0/api/quizzes/:id', status: 403, times: 1 });
  await openQuiz('first');
  await press('Try again');
  await screen.findByText('How heavy was your week?');
});

/*
 * Runs the requests and hooks of the programs against a test service with a signed-in patient. A
 * table checks the address, query and body of single requests; the tests after it render hooks and
 * follow paging, language, joined programs and quizzes. The tests share the service, the query
 * client and the language setting, so several of them compare with what was sent before or wait
 * until an entry is gone.
 */
import { act, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { http } from '@/server/client';
import { queryClient, queryKey } from '@/server/query';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
// The language is shared state, and a test that switches to English would otherwise change the
// texts that the next one expects.
afterEach(() => strings.setLanguage('ar'));

/** These entries must be gone with their screen, so that every opening asks again. */
const forgotten = (...key: string[]) =>
  waitFor(() => expect(queryClient.getQueryData(queryKey(...key))).toBeUndefined());

/**
 * Pairs of path and query for the requests so far. Tests look at the last pair or compare the
 * number of pairs before and after a step.
 */
const sent = async () => (await service.requests()).map(({ path, query }) => [path, query]);

// Each entry has a call and the request it must lead to. Query values arrive as texts, so a flag
// of false has to show up as 'false' and not be left out. The sort suffix is part of the address
// and has to end up beside the parameters that are passed separately.
testRequests(service, {
  'programs about two subjects, cheapest first': [
    () => server.getPrograms(2, 3, ['a', 'b'], '&sortByPrice=ASC'),
    {
      path: 'v2.0/api/programs',
      query: { sortByOrder: 'DESC', page: '2', sortByPrice: 'ASC', limit: '3', subCategories: 'a,b' },
      headers: { apiversion: 'v2' },
    },
  ],
  'running programs': [
    () => server.getMyPrograms(1, false),
    { path: 'api/my-programs', query: { page: '1', limit: '10', isFinished: 'false' } },
  ],
  'an id from a link stays one part of the path': [
    () => server.getProgram('../x?y'),
    { path: 'v2.0/api/programs/..%2Fx%3Fy', query: { localize: 'true' } },
  ],
  'answers of a quiz': [
    () => server.getQuizAnswers('q', 's&t'),
    { path: 'v2.0/api/answers/quiz/q', query: { subsId: 's&t' } },
  ],
  'a rating': [
    () => server.rateProgramApi({ programId: 'p', subscriptionId: 's', rate: 4, comment: 'مفيد' }),
    {
      method: 'PUT',
      path: 'v2.0/api/programs/p/subscriptions/s/rate',
      body: { rate: 4, comment: 'مفيد' },
    },
  ],
});

test('the catalogue in pages, each order in an entry of its own', async () => {
  const { result } = renderAccessor(() => server.usePrograms(false, false, '&sortByPrice=DESC'));
  await waitFor(() => expect(result.current.data).toHaveLength(10));
  // The promise is not awaited, because the outcome is read from the rendered result below.
  void result.current.fetchNextPage();
  // The catalogue must hold more than 10 and at most 20 programs for the second page to be the
  // last.
  await waitFor(() => expect(result.current.data).toHaveLength(result.current.totalCount));
  expect(result.current.hasNextPage).toBe(false);
  expect((await sent()).at(-1)).toEqual([
    'v2.0/api/programs',
    { sortByOrder: 'DESC', page: '2', sortByPrice: 'DESC', limit: '10' },
  ]);

  const prices = result.current.data!.map(({ program }) => program.price);
  // `toSorted` makes a copy. Sorting in place would compare the array with itself and pass for any
  // order.
  expect(prices).toEqual(prices.toSorted((a, b) => b - a));
  expect(result.current.data![0]).toMatchObject({
    name: 'التحرر من الوسواس',
    priceLabel: '1150ريال',
    image: expect.stringMatching(/^http.*\/assets\/cover-/),
    mileStonesLabel: '4 مراحل',
    programSubscriptionId: null,
  });
});

test('a page count that comes as a text still leads to the next page', async () => {
  const path = 'api/my-programs';
  // Only the first reply is replaced, with `page` as a text and a page count of 3. `pageAfter` has
  // to compare 1 with 3 and give 2; adding 1 to the text itself would give '11'.
  await service.fail({ path, status: 200, body: { data: [{}], page: '1', pageNumber: 3 }, times: 1 });
  const { result } = renderAccessor(() => server.usePrograms(true, true, '&sortByRate=true'));
  await waitFor(() => expect(result.current.hasNextPage).toBe(true));
  void result.current.fetchNextPage();
  // The sort order that was passed in does not appear here: the list of joined programs is asked
  // for without it.
  await waitFor(async () =>
    expect((await sent()).at(-1)).toEqual([path, { page: '2', limit: '10', isFinished: 'true' }]),
  );
});

test('one program is worded in the language of the screen', async () => {
  const [card] = (await server.getPrograms()).data;
  const show = () => renderAccessor(() => server.useProgram(card!._id)).result;
  const arabic = show();
  await waitFor(() => expect(arabic.current.data).toBeTruthy());
  // Five sessions take the form with a number, while two quizzes take a form of their own that is
  // a single word.
  expect(arabic.current.data).toMatchObject({
    name: 'ما بعد القلق',
    sessionsLabel: '5 جلسات',
    quizzesLabel: 'تمرينان',
    videoUri: expect.stringMatching(/media\/programs\/program-.*mp4$/),
  });
  strings.setLanguage('en');
  // There is no waiting here: the record is already in the cache, and only its wording is made
  // anew for the second rendering.
  expect(show().current.data).toMatchObject({ sessionsLabel: '5 sessions' });
});

test('a joined program: what is done, a recording that was heard to its end, a rating', async () => {
  // Both hooks live in one rendering, so the list can be watched while the recording is reported
  // as heard.
  const { result } = renderAccessor(() => ({
    running: server.usePrograms(true, false),
    heard: server.useUpdateAudio(),
  }));
  await waitFor(() => expect(result.current.running.data).toHaveLength(2));
  const [joined] = result.current.running.data!;
  expect(joined).toMatchObject({ progress: 60, isMyProgram: true, consultant: { name: expect.any(String) } });
  const programSubscriptionId = joined!.programSubscriptionId!;
  const audioId = joined!.mileStone[1]!.audio[0]!._id;

  await act(() => result.current.heard.mutateAsync({ audioId, programSubscriptionId }));
  await waitFor(() => expect(result.current.running.data![0]!.mileStone[1]!.audio[0]!.listened).toBe(true));
  // The other recording of the same stage must stay as it was.
  expect(result.current.running.data![0]!.mileStone[1]!.audio[1]!.listened).toBe(false);
  // Reporting a recording must not create an entry for a subscription that has not been opened
  // yet. It also means that the details below really come from the server.
  expect(queryClient.getQueryData(queryKey('program-subscription', programSubscriptionId))).toBeUndefined();

  await server.rateProgramApi({
    programId: joined!.programId,
    subscriptionId: programSubscriptionId,
    rate: 4,
    comment: 'مفيد',
  });
  const details = renderAccessor(() => server.useProgramSubscription(programSubscriptionId));
  await waitFor(() => expect(details.result.current.data).toMatchObject({ rate: 4 }));
  // The list showed this change before; here the server's own copy has it too.
  expect(details.result.current.data!.mileStone[1]!.audio[0]!.listened).toBe(true);

  // An entry in use is not dropped, so the hook has to be unmounted before the wait for its
  // removal.
  details.unmount();
  await forgotten('program-subscription', programSubscriptionId);
});

test('for a joined program no consultants and no reviews are loaded', async () => {
  const ask = (program: { programId: string; programSubscriptionId?: string }) =>
    renderAccessor(() => [server.useProgramConsultants(program), server.usePaginatedProgramReviews(program)])
      .result;
  const [{ _id: programId }] = (await server.getPrograms()).data as [server.ProgramRecord];
  // Counted before rendering, so that the unchanged number below proves that neither hook sent a
  // request.
  const asked = (await sent()).length;
  expect(ask({ programId, programSubscriptionId: 's' }).current.map(({ isIdle }) => isIdle)).toEqual([
    true,
    true,
  ]);
  expect(await sent()).toHaveLength(asked);

  // The same hooks without a subscription id do load, which shows that the id is what held them
  // back.
  const result = ask({ programId });
  await waitFor(() => expect(result.current.every(({ data }) => data?.length)).toBe(true));
  expect(result.current[0]!.data![0]).toMatchObject({
    maxUsage: 5,
    consultant: { typeName: expect.stringMatching(/\S/), profile_image: expect.stringMatching(/^http/) },
  });
  expect(result.current[1]!.data![0]).toMatchObject({
    details: expect.any(String),
    date: expect.any(String),
  });
});

test('a quiz starts from the saved answers, even those of a moment ago', async () => {
  const [joined] = (await server.getMyPrograms(1)).data;
  const quizId = joined!.mileStone[0]!.quizzes[0]!.quiz._id;
  const quiz = { quizId, programSubscriptionId: joined!._id };
  const first = renderAccessor(() => server.useProgramQuestions(quiz));
  await waitFor(() => expect(first.result.current.questionsWithAnswers).toHaveLength(3));
  const [scale, choice, text] = first.result.current.questionsWithAnswers;
  // Starting values with nothing saved: the first point of the scale, no choice, and an empty
  // text.
  expect([scale!.tempAnswer, choice!.tempAnswer, text!.tempAnswer]).toEqual([1, null, '']);

  const answer = choice!.choices![1]!.choice;
  // The answer goes straight to the server, past the hook for saving, so the client's cache learns
  // nothing of it. Only a new request on the next opening can bring it back.
  await http.put('v2.0/api/answers', {
    quiz: quizId,
    question: choice!._id,
    programSubscription: joined!._id,
    answer,
  });
  // Changes just the question at index 1 in the list on screen; nothing is sent by this.
  act(() => first.result.current.updateList(1, { answer: answer.ar, isEditing: false }));
  expect(first.result.current.questionsWithAnswers[1]).toMatchObject({ answer: answer.ar, isEditing: false });
  first.unmount();
  await forgotten('answers', quizId, joined!._id);

  strings.setLanguage('en');
  const second = renderAccessor(() => server.useProgramQuestions(quiz));
  await waitFor(() => expect(second.result.current.questionsWithAnswers).toHaveLength(3));
  // The choice was saved in both languages, so it comes back in English although it was shown in
  // Arabic before. The two unanswered questions are still open for editing.
  expect(second.result.current.questionsWithAnswers).toMatchObject([
    { tempAnswer: 1, isEditing: true },
    { answer: answer.en, isEditing: false },
    { isEditing: true },
  ]);
});

test('the programs that a consultant leads', async () => {
  const [program] = (await server.getPrograms()).data;
  const [leader] = (await server.getProgramConsultants(program!._id)).data;
  const { result } = renderAccessor(() =>
    server.useConsultantProfilePrograms({ consultantId: leader!.consultant._id }),
  );
  // The whole record must equal the one from the catalogue, at whatever place it stands in the
  // list.
  await waitFor(() => expect(result.current.data).toContainEqual(expect.objectContaining({ program })));
});

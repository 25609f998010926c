import { hashKey } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { recorder } from '@/platform/sinks';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';
import { saveAssessment } from './save-assessment';

const service = signedInService();
beforeEach(() => recorder.clear());

const sent = async () => (await service.requests()).at(-1)!;
const assessed = () =>
  recorder.calls.find(({ sink, operation }) => sink === 'productAnalytics' && operation === 'track')
    ?.arguments;

test.each([
  [server.setMyQuestionnaireInterpretation, 'POST', 'phq', 'PHQ', 10],
  [server.setMyGeneralizedAnxietyDisorderAssessment, 'POST', 'gad', 'GAD', 8],
  [server.setMyOCD_TestAssessment, 'PUT', 'ocdTest', 'OCD', 11],
  [server.setBurnoutAssessment, 'PUT', 'burnout-test', 'burnout', 34],
] as const)('%# sends its own items and the consent alone', async (submit, method, path, type, members) => {
  await service.fail({ path: `v2.0/api/tests/${path}`, method, status: 200, body: { total: 3 } });
  const everything = new Proxy({}, { get: (_, name) => (name === 'acceptToShareData' ? undefined : 1) });
  await submit(everything);
  const { method: how, body } = await sent();
  expect(how).toBe(method);
  expect(Object.keys(body as object)).toHaveLength(members);
  expect(body).toMatchObject({ acceptToShareData: false });
  expect(assessed()).toEqual(['Assessment', { Type: type, Completed: true, Score: 3 }]);
});

test('a changed submission doesn’t count as a new assessment, and sends the consent only when it is given', async () => {
  await service.fail({ path: 'v2.0/api/tests/gad', method: 'PUT', status: 200, body: { total: 3 } });
  await server.updateMyGeneralizedAnxietyDisorderAssessment({ feelingVeryAnger: 1 });
  expect((await sent()).body).not.toHaveProperty('acceptToShareData');
  expect(assessed()).toBeUndefined();
});

test.each([
  ['the same answers', { feelingVeryAnger: 1 }, 13],
  ['others', { feelingVeryAnger: 3 }, 15],
])('a change to %s whose reply has no total still leads to the result', async (_what, answers, total) => {
  const sentAt = Date.now();
  const history = (known: number) => ({
    path: 'v2.0/api/tests',
    status: 200,
    body: { data: [{ _id: 'r', kind: 'gad-test', total: known, createdAt: sentAt }], page: 1, pageCount: 1 },
  });
  await service.fail({ ...history(13), times: 1 });
  await service.fail(history(15));
  await service.fail({ path: 'v2.0/api/tests/gad', method: 'PUT', status: 200, body: {} });
  const saved = saveAssessment({
    kind: 'gad-test',
    save: server.setMyGeneralizedAnxietyDisorderAssessment,
    change: server.updateMyGeneralizedAnxietyDisorderAssessment,
    answers,
    acceptToShareData: false,
    unclear: { sentAt, isShared: true, answers: hashKey([{ feelingVeryAnger: 1 }]) },
  });
  expect(await saved).toMatchObject({ total });
});

test('scores that come inside a test, and a status in place of a score', async () => {
  const pages = Array.from({ length: 20 }, (_, at) => [`q${at}`, at < 9 ? 2 : 3]);
  await server.setLoveLangScale({ ...Object.fromEntries(pages), acceptToShareData: true });
  expect(assessed()?.[1]).toMatchObject({ Score: 3 });
  recorder.clear();
  const reply = await server.setNRSScale({ q1: 'victim', q2: 'victim', q3: 'neutral' });
  expect(reply.status).toBe('victim');
  expect(assessed()?.[1]).toMatchObject({ Type: 'nrs', Score: 'victim' });
});

test.each([
  ['phq', () => server.setMyQuestionnaireInterpretation({}), { _id: 'x' }],
  ['love-language-test', () => server.setLoveLangScale({}), { total: 3 }],
  ['narcissistic-relation-tests', () => server.setNRSScale({}), { status: 'pending' }],
])('a reply to %s without its score fails, and isn’t the worst result', async (path, submit, body) => {
  await service.fail({ path: `v2.0/api/tests/${path}`, method: 'POST', status: 200, body });
  await expect(submit()).rejects.toThrow('no-score');
  expect(assessed()).toBeUndefined();
});

testRequests(service, {
  'depression asks for what anxiety asks': [
    () => server.getTestConsultantsApi({}),
    { path: 'api/anxiety-and-depression/consultants', query: { forAnxiety: 'false', forDepression: 'true' } },
  ],
  'a scale that is not named counts as OCD': [
    () => server.getTestOCD_SelfEsteemConsultantsApi({}),
    { path: 'api/tests/consultants', query: { forOCD: 'true' } },
  ],
});

test('each question for consultants has an entry of its own', async () => {
  const { result } = renderAccessor(() => [
    server.useTestConsultants({ test: 'OCD' }),
    server.useTestConsultants({ test: 'shyness' }),
  ]);
  await waitFor(() => result.current.forEach(({ data }) => expect(data).toHaveLength(4)));
  const [ocd, other] = result.current.map(({ data }) => data!.map(({ _id }) => _id));
  expect(ocd).not.toEqual(other);
  const questions = (await service.requests()).map(({ query }) => Object.keys(query)[0]);
  expect(questions.toSorted()).toEqual(['forBOCS', 'forOCD']);
});

test('history, latest results and counts', async () => {
  const { result } = renderAccessor(() => ({
    history: server.useGetTests(),
    latest: server.useGetTestsResults(),
    idle: server.useGetTestsResults(false).isIdle,
    stats: server.useTestsStats(),
  }));
  await waitFor(() => {
    expect(result.current.history.data).toHaveLength(15);
    expect(result.current.latest.data!.map(({ testName }) => testName)).toContain('npd-test');
    expect(result.current.latest.data![0]).toEqual({ testName: 'gad-test', results: [14, 12, 12, 9, 7] });
    expect(result.current.stats.data).toMatchObject({ 'gad-Count': 18420, 'phq-Count': 15307 });
  });
  expect(result.current.idle).toBe(true);
  await service.fail({ path: 'v2.0/api/tests/stats', status: 200, body: {} });
  await expect(server.getTestsStats()).rejects.toThrow('no-data');
});

test('saved answers come back under the names of the slice, and without any the slice stays as it is', async () => {
  expect(await server.getMySelfEsteemDataApi()).toBeNull();
  const names = [
    'feelingSatisfied',
    'thinksIamNotGood',
    'hasNumberOfGoodQualities',
    'ableToDoThingsAsOthers',
  ];
  const more = ['doNotHaveMuchToBeProudOf', 'feelUseless', 'WishToRespectMyselfMore', 'personOfWorth'];
  const last = ['feelOfFailure', 'positiveAttitudeTowardsMyself'];
  const answers = Object.fromEntries([...names, ...more, ...last].map((name) => [name, 'AGREE']));
  answers.feelingSatisfied = 'DISAGREE';
  await server.setMySelfEsteemTestAssessment({ ...answers, acceptToShareData: true });
  renderAccessor(() => server.useGetMySelfEsteemData());
  await waitFor(() =>
    expect(store.getState().selfEsteemAssessment).toMatchObject({
      statiffiedWithMyself: 'DISAGREE',
      positiveAttitudeTowardMyself: 'AGREE',
    }),
  );
});

import { act, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { recorder } from '@/platform/sinks';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService } from '@/server/testing';
import * as server from '.';

const service = signedInService();
beforeEach(() => recorder.clear());
const patientId = () => store.getState().auth.user!.user!.id!;

test.each([
  ['a day', 1, 'day', '10'],
  ['seven days', 7, 'day', '21'],
  ['a month', 30, 'day', '93'],
] as const)('%s is asked for in pages that hold it', async (_span, days, unit, limit) => {
  const start = dayjs()
    .subtract(days - 1, unit)
    .startOf('day')
    .valueOf();
  await server.getMoodRecords(1, patientId(), start, dayjs().endOf('day').valueOf());
  expect((await service.requests())[0]!.query).toMatchObject({ limit, sortByDate: 'ASC' });
});

test('the whole history has no dates and says how it is ordered', async () => {
  const reply = await server.getMoodRecords(1, patientId(), null, null, 'DESC');
  expect(reply).toMatchObject({ sortByDate: 'DESC', page: 1, pageCount: 5 });
  expect((await service.requests())[0]!.query).toEqual({
    page: '1',
    patient: patientId(),
    sortByDate: 'DESC',
    limit: '10',
  });
});

test('a new record stands once in each list that holds today, and goes from all of them', async () => {
  const today = dayjs();
  const [weekStart, dayEnd] = [today.subtract(6, 'day').startOf('day'), today.endOf('day')];
  const { result } = renderAccessor(() => ({
    moods: server.useMoods(),
    week: server.useGetMoodRecords(weekStart.valueOf(), dayEnd.valueOf()),
    all: server.useGetMoodRecords(null, null, 'DESC'),
    add: server.useAddMoodRecord(),
    edit: server.useEditMoodRecord(),
    remove: server.useDeleteMoodRecord(),
  }));
  await waitFor(() => {
    expect(result.current.moods.data).toHaveLength(5);
    expect(result.current.week.data).toHaveLength(7);
    expect(result.current.all.data).toHaveLength(10);
  });
  await act(() => result.current.all.fetchNextPage());
  await waitFor(() => expect(result.current.all.data).toHaveLength(20));

  const [mood] = result.current.moods.data!;
  const chosen = { mood: mood!._id, date: Date.now(), nameObj: mood!.nameObj };
  const { _id: id } = await act(() => result.current.add.mutateAsync(chosen));
  const places = () => ({
    week: result.current.week.data!.findIndex((record) => record._id === id),
    all: result.current.all.data!.flatMap(({ _id }, at) => (_id === id ? [at] : [])),
  });
  await waitFor(() => expect(places()).toEqual({ week: 7, all: [0] }));
  expect(storage.getString('@moodModalShownDate')).toBe(today.format('DD-MM-YYYY'));
  const event = recorder.calls.find(
    ({ sink, operation }) => sink === 'sessionRecording' && operation === 'event',
  );
  expect(event!.arguments).toEqual([
    'Mood Tracker done',
    { 'Value\u0640Selected': 'Great', 'Date\u0640&\u0640Time': expect.any(String) },
  ]);

  await act(() => result.current.edit.mutateAsync({ ...chosen, id, description: 'نعم' }));
  await waitFor(() => expect(result.current.all.data![0]!.description).toBe('نعم'));
  await act(() => result.current.edit.mutateAsync({ ...chosen, id, description: null }));
  await waitFor(() => expect(result.current.all.data![0]).not.toHaveProperty('description'));
  await act(() => result.current.remove.mutateAsync({ id }));
  await waitFor(() => expect(places()).toEqual({ week: -1, all: [] }));
});

test('a mood whose reply got lost is taken up, not recorded again', async () => {
  const { moods } = await server.getMoods();
  const chosen = { mood: moods[1]!._id, date: Date.now(), nameObj: moods[1]!.name };
  const { _id: id } = await server.addMoodRecord(chosen);
  await service.fail({ path: 'v2.0/api/mood-records', method: 'POST', status: 500, body: {} });
  const { result } = renderAccessor(server.useAddMoodRecord);
  const record = await act(() => result.current.mutateAsync(chosen));
  expect(record).toMatchObject({ _id: id, mood: { name: chosen.nameObj } });

  const another = { ...chosen, date: chosen.date + 1 };
  const failure = await act(() => result.current.mutateAsync(another).catch((error: unknown) => error));
  expect(failure).toMatchObject({ isUncertain: false });
});

test('a list shows each record once, even if one comes or goes before its next page', async () => {
  const { result } = renderAccessor(() => ({
    all: server.useGetMoodRecords(null, null, 'DESC'),
    add: server.useAddMoodRecord(),
    remove: server.useDeleteMoodRecord(),
  }));
  const shown = () => result.current.all.data?.map(({ _id }) => _id);
  const nextPageIsRight = async (pages: number) => {
    await waitFor(() => expect(result.current.all.isFetching).toBe(false));
    await act(() => result.current.all.fetchNextPage());
    const loaded = Array.from({ length: pages }, (_, at) =>
      server.getMoodRecords(at + 1, patientId(), null, null, 'DESC'),
    );
    const stored = (await Promise.all(loaded)).flatMap(({ data }) => data.map(({ _id }) => _id));
    await waitFor(() => expect(shown()).toEqual(stored));
  };
  await waitFor(() => expect(shown()).toHaveLength(10));

  const { moods } = await server.getMoods();
  const chosen = { mood: moods[0]!._id, date: Date.now(), nameObj: moods[0]!.name };
  await act(() => result.current.add.mutateAsync(chosen));
  await nextPageIsRight(2);
  await act(() => result.current.remove.mutateAsync({ id: shown()![3]! }));
  await nextPageIsRight(3);
});

test('an oldest-first list takes a new record only if its end is loaded', async () => {
  const { addToCache } = await import('./cached-records');
  const key = [
    'mood-records',
    'p',
    dayjs().startOf('month').valueOf(),
    dayjs().endOf('month').valueOf(),
    'ASC',
  ];
  const page = (number: number) => ({ data: [], page: number, pageCount: 2, sortByDate: 'ASC' });
  const record = { _id: 'new' } as Parameters<typeof addToCache>[1];
  queryClient.setQueryData(key, { pages: [page(1)], pageParams: [1] });
  addToCache('p', record);
  expect(queryClient.getQueryData(key)).toMatchObject({ pages: [{ data: [] }] });
  queryClient.setQueryData(key, { pages: [page(1), page(2)], pageParams: [1, 2] });
  addToCache('p', record);
  expect(queryClient.getQueryData(key)).toMatchObject({ pages: [{ data: [] }, { data: [record] }] });
});

test('counts that only the server can make are read again after each change', async () => {
  const { moods } = await server.getMoods();
  const chosen = { mood: moods[0]!._id, date: Date.now(), nameObj: moods[0]!.name };
  const { result } = renderAccessor(() => ({
    counter: server.useGetMoodCounterSummary(moods[0]!._id),
    add: server.useAddMoodRecord(),
    remove: server.useDeleteMoodRecord(),
  }));
  await waitFor(() => expect(result.current.counter.data).toBeDefined());
  const before = result.current.counter.data!.counter!;
  const { _id: id } = await act(() => result.current.add.mutateAsync(chosen));
  await waitFor(() => expect(result.current.counter.data).toEqual({ counter: before + 1 }));
  await act(() => result.current.remove.mutateAsync({ id }));
  await waitFor(() => expect(result.current.counter.data).toEqual({ counter: before }));
});

test('a mood of yesterday isn’t taken for today’s', async () => {
  const yesterday = new Date().setUTCHours(0, 0, 0, 0) - 86_400_000;
  const { moods } = await server.getMoods();
  queryClient.setQueryData(server.myMoodKey(patientId(), yesterday), { _id: 'old', mood: moods[3]! });
  const { result } = renderAccessor(server.useMyMood);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.data).toBeUndefined();
});

test('the daily mood and its recommendations', async () => {
  const { moods } = await server.getMoods();
  const sad = moods.find(({ rank }) => rank < 0)!;
  await server.addMoodRecord({ mood: sad._id, date: Date.now(), nameObj: sad.name });
  const { result } = renderAccessor(() => ({
    mine: server.useMyMood(),
    available: server.useGetMoodRecommendationAvailability(),
    consultants: server.useGetMoodRecommendedConsultants(sad.subCategories[0]),
    programs: server.useGetMoodRecommendedPrograms(),
  }));
  await waitFor(() => {
    expect(result.current.mine.data?.mood).toMatchObject({
      name: sad.name.ar,
      blurhash: sad.image.blur_hash,
      recommendationText: { en: expect.stringMatching(/./) },
    });
    expect(result.current.available.data).toBe(true);
    expect(result.current.programs.data).toEqual([]);
    expect(result.current.consultants.data).toHaveLength(2);
  });
  await act(() => result.current.consultants.fetchNextPage());
  await waitFor(() =>
    expect(result.current.consultants.data!.map(({ indexForAnimation }) => indexForAnimation)).toEqual([
      0, 1, 0, 1,
    ]),
  );
  await service.fail({ path: 'v2.0/api/patient-daily-moods/x', status: 500 });
  expect(await server.showRecommendationsApi('x')).toBeUndefined();
});

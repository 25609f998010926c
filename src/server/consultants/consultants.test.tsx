import { act, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { queryClient } from '@/server/query';
import { renderAccessor, signedInService } from '@/server/testing';
import { subCategories } from '@local-service/data/specialities';
import { idOf } from '@local-service/records';
import * as server from '.';

const service = signedInService();
afterEach(() => strings.setLanguage('ar'));

const open = <Result,>(useAccessor: () => Result) => renderAccessor(useAccessor).result;

const keys = () =>
  queryClient
    .getQueryCache()
    .getAll()
    .map(({ queryKey }) => queryKey);

async function someConsultant() {
  const { data } = await server.searchConsultants('');
  return data.find(({ nearestIdleTime, totalRates }) => nearestIdleTime && totalRates > 10)!;
}

test('a consultant has every field, whatever the server leaves out, and reading one twice changes nothing', () => {
  const empty = server.readConsultant(null);
  expect(empty).toMatchObject({
    _id: '',
    typeId: { name: { ar: '' } },
    subcategory: [],
    nearestIdleTime: null,
  });

  const read = server.readConsultant({
    _id: 'a',
    name: 'نورة',
    type: { _id: 't', name: { ar: 'طبيبة', en: 'Doctor' } },
    typeId: 't',
    cost: '155',
    acceptedLanguage: [{ _id: 'l', name: 'العربية' }],
    nearestIdleTime: { date: '05/03/2024', time: { from: 0 } },
    more: 1,
  });
  expect(read).toMatchObject({
    id: 'a',
    nameV2: { ar: 'نورة', en: 'نورة' },
    typeId: { _id: 't', name: { en: 'Doctor' } },
    cost: 155,
    nearestIdleTime: { time: { from: 0 } },
    more: 1,
  });
  expect(server.readConsultant(read)).toEqual(read);
});

test('a missing price doesn’t make a consultant free', async () => {
  await service.fail({ path: 'api/consultants', status: 200, body: [{ _id: 'a' }] });
  const result = open(() => server.useConsultantProfile('a', true, 20));
  await waitFor(() => expect(result.current.data).toBeTruthy());
  expect(result.current.data).toMatchObject({ costValue: '', employeeCostValue: '', halvioPlusCost: null });
});

test('company and free lists are worded in the language of the moment', async () => {
  const lists = () => open(() => [server.useFreeConsultants(), server.useCompanyConsultants()]);
  const first = lists();
  await waitFor(() => expect(first.current.every(({ data }) => data?.length)).toBe(true));
  for (const { data } of first.current) {
    const { consultant } = data![0]!;
    expect(consultant.name).toBe(consultant.nameV2.ar);
    expect(consultant.typeName).toMatch(/[\u0600-\u06ff]/);
    expect(consultant.profile_image).toMatch(/^http.*\/assets\/(wo)?man-/);
  }
  strings.setLanguage('en');
  const { consultant } = lists().current[0]!.data![0]!;
  expect([consultant.name, consultant.aboutMe]).toEqual([consultant.nameV2.en, consultant.aboutMeV2.en]);
  expect(keys()).toEqual([['free-consultants'], ['company-consultants']]);

  const other = open(() => server.useFreeConsultants(false));
  expect(other.current.isIdle).toBe(true);
});

test('a search among the companies’ consultants has an entry for each text', async () => {
  const result = open(() => server.useFindConsultantsCompany({ enabled: true, lang: 'en', search: 'مهني' }));
  await waitFor(() => expect(result.current.data).toBeTruthy());
  expect(keys()).toEqual([server.companyConsultantsKey('by-name', 'مهني')]);
  expect(await service.requests()).toMatchObject([{ query: { name: 'مهني', page: '1', limit: '10' } }]);
});

test('reviews start from the first page when a filter or an order is chosen, and have their labels', async () => {
  const { _id: consultantId } = await someConsultant();
  strings.setLanguage('en');
  const result = open(() =>
    server.useConsultantReviews({ consultantId, sortType: 'DESC', sortByLikesCount: false }),
  );
  await waitFor(() => expect(result.current.data?.length).toBe(10));
  expect(result.current.data![0]).toMatchObject({
    patientName: expect.any(String),
    date: expect.stringMatching(/^\d{1,2} [A-Z][a-z]{2}, \d{4}$/),
  });
  void result.current.fetchNextPage();
  await waitFor(() => expect(result.current.data!.length).toBeGreaterThan(10));

  act(() => result.current.setRatesFliter([5]));
  await waitFor(() => expect(result.current.data?.every(({ rate }) => rate === 5)).toBe(true));
  expect((await service.requests('api/rates/get-rates-paginated')).at(-1)!.query).toMatchObject({
    page: '1',
    rate: '5',
  });
});

test('a schedule holds the free slots, and fails without any', async () => {
  const { _id, acceptedDuration } = await someConsultant();
  const length = acceptedDuration[0]!._id;
  const schedule = () => open(() => server.useConsultantSchedule(length, _id));
  const result = schedule();
  await waitFor(() => expect(result.current.arrayData.length).toBeGreaterThan(5));
  const [day] = result.current.arrayData;
  expect(result.current.data![day!]!.slots[0]).toMatchObject({
    isFree: true,
    from: expect.stringMatching(/[صم]$/),
  });

  await service.fail({
    path: 'v2.0/api/consultant-busy-schedules/available-dates',
    status: 200,
    body: { availableDates: [] },
  });
  void result.current.refetch();
  await waitFor(() => expect(result.current.isError).toBe(true));
  expect([result.current.data, result.current.arrayData]).toEqual([undefined, []]);
  expect(await service.requests('v2.0/api/consultant-busy-schedules/available-dates')).toHaveLength(2);

  expect(open(() => server.useConsultantSchedule(length)).current.isIdle).toBe(true);
});

test.each([
  { where: 'Riyadh', offset: 180, asked: ['2027-12-31T00:00:00Z', '2028-01-31T00:00:00Z'] },
  { where: 'New York', offset: -300, asked: ['2028-01-01T00:00:00Z', '2028-02-01T00:00:00Z'] },
])('a month in $where begins and ends at its own midnight', async ({ offset, asked }) => {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-offset);
  await server.getSchedule('c', 'd', '2028-01-31T00:00:00Z', '2028-01-01T00:00:00Z').catch(() => {});
  const [request] = await service.requests('v2.0/api/consultant-busy-schedules/available-dates');
  expect(request?.query).toMatchObject({ startDate: asked[0], endDate: asked[1] });
});

test('home stories: what the patient has seen stands last, and a highlight shows its cover', async () => {
  const face = {
    _id: 'c',
    nameV2: { ar: 'نورة', en: 'Noura' },
    profile_image: 'n.png',
    profile_image_hash: 'hash',
  };
  const item = (_id: string, seen: boolean, more: object = {}) => ({
    _id,
    seen,
    consultant: face,
    story: { _id, type: 'video', story_url: `${_id}.mp4`, consultant: 'c' },
    ...more,
  });
  const highlight = {
    highlight: { _id: 'h', name: 'النوم' },
    highlightStories: [{ _id: 's', story_url: 's.png' }],
  };
  await service.fail({
    path: 'v2.0/api/home-stories',
    status: 200,
    body: { page: 1, pageCount: 1, data: [item('a', false), item('b', true), item('c', false, highlight)] },
  });
  const result = open(server.useStories);
  await waitFor(() => expect(result.current.data?.map(({ _id }) => _id)).toEqual(['a', 'c', 'b']));
  const [video, cover] = result.current.data!;
  expect(video).toMatchObject({ name: 'نورة', blurhash: 'hash', consultantId: 'c', stories: [{ _id: 'a' }] });
  expect(video!.photo).toMatch(/assets\/n\.png$/);
  expect(cover).toMatchObject({ name: 'النوم', blurhash: server.STORY_BLUR_HASH, stories: [{ _id: 's' }] });
  expect(cover!.photo).toMatch(/highlights\/h$/);
  expect(result.current.hasNextPage).toBe(false);
});

test('a consultant’s highlights come with their stories; an empty one stays away', async () => {
  const { data } = await server.getStories(3);
  const { consultant, highlight } = data.find((item) => item.highlight)!;
  const all = await server.getHighlights(consultant._id);
  await service.fail({ path: 'v2.0/api/stories/consultant/:id', status: 200, body: { data: [] }, times: 1 });
  const result = open(() => server.useConsultantHighlights(consultant._id, 'given'));
  expect(result.current.isLoading).toBe(true);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.data).toHaveLength(all!.length - 1);
  expect(all!.map(({ _id }) => _id)).toContain(highlight!._id);
  for (const { coverUrl, stories, consultant: author } of result.current.data) {
    expect([coverUrl, author]).toEqual([expect.stringContaining('highlights/'), 'given']);
    expect(stories[0]!.url).toContain('stories/');
  }
});

test('a shared story opens with the name and face of its consultant', async () => {
  const { data } = await server.getStories(1);
  const { story, consultant } = data[0]!;
  const result = open(() => server.useGetStory({ storyId: story._id, type: 'story' }));
  await waitFor(() =>
    expect(result.current.data).toMatchObject({ name: consultant.nameV2.ar, stories: [{ _id: story._id }] }),
  );
  expect(open(() => server.useGetStory({})).current.isIdle).toBe(true);
});

test('the words of the filters', async () => {
  const [doctor, social] = (await server.getTypes()) as [server.NamedRecord, server.NamedRecord];
  const result = open(() => ({
    subTypes: server.useSubtypes(`${doctor._id},${social._id}`),
    categories: server.useSubcategories((all) => all.length, true),
    lengths: server.useGetDurationsByConsultantId(),
    keywords: server.useSearchKeywords(),
    clinics: server.useMainClinics(),
  }));
  await waitFor(() => expect(Object.values(result.current).every(({ data }) => data)).toBe(true));
  const { subTypes, clinics, keywords } = result.current;
  expect(subTypes.data).toHaveLength(4);
  expect(keywords.data![0]!.value).toBe('القلق');
  expect((await service.requests('v2.0/api/consultant-type/consultant-sub-types'))[0]!.query).toEqual({
    consultantTypeId: [doctor._id, social._id],
  });
  expect(keys()).toContainEqual(['durations', -1]);

  const { _id: mainClinicId, subClinicCount, title } = clinics.data!.find((clinic) => clinic.subClinicCount)!;
  const clinic = open(() => ({
    whole: server.useFindMainClinicById({ mainClinicId }),
    parts: server.useSecondaryClinics({ mainClinicId }),
  }));
  await waitFor(() => expect(clinic.current.parts.data).toHaveLength(subClinicCount));
  expect(clinic.current.parts.data![0]!.mainClinic.title).toBe(title);
  await waitFor(() => expect(clinic.current.whole.data).toMatchObject({ title }));
  void clinic.current.whole.onRefetch();
  await waitFor(async () => expect(await service.requests('v2.0/api/main-clinics/:id')).toHaveLength(2));
});

test('a patient who chooses a field but no problem in it gets suggestions for the whole field', async () => {
  const ofChildren = subCategories.filter(({ field }) => field === 'children').map(({ _id }) => _id);
  const mainProblems = [{ id: idOf('main category', 'children') }];
  const found = open(() => server.useFindConsultantsGuide('opening', { mainProblems }));
  await waitFor(() => expect(found.current.data).toBeDefined());
  const [asked] = await service.requests('v2.0/api/consultants/flows-a');
  expect(asked!.query).toMatchObject({ subcategory: ofChildren.join(',') });
});

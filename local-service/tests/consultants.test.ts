import axios from 'axios';
import { localService } from '../testing';

const service = localService();
let client = axios.create();
beforeEach(async () => {
  await service.reset();
  const { access_token: token } = await service.session();
  const versions = { app: 'halvio', currentVersion: '1.0.0', platformType: 'ios', appversion: 'v3' };
  client = axios.create({
    baseURL: '/server/',
    headers: {
      ...versions,
      apiversion: 'v2',
      language: 'en',
      'accept-language': 'en',
      Authorization: `Bearer ${token}`,
    },
  });
});

type Named = { _id: string; name: string };
type Consultant = Record<'_id' | 'name' | 'gender' | 'type' | 'speciality', string> & {
  cost: number;
  employeeCost: number;
  favCount: number;
  typeId: Named;
  subTypeId: Named;
  acceptedLanguage: Named[];
  subcategory: Named[];
  isHalvioPlus: boolean;
  canOffer50PercentDiscount: boolean;
  isHalvioBusinessOnly: boolean;
  nearestIdleTime: { date: string; time: { from: number } } | null;
};

const get = async <Body>(path: string, params?: object) => (await client.get<Body>(path, { params })).data;
const search = async (params: object) => {
  const headers = { apiversion: 'v3' };
  const { data } = await client.get<{ data: Consultant[]; totalCount: number; pageCount: number }>(
    'v2.0/api/consultants/search',
    { params, headers },
  );
  return data;
};

/** The time of the nearest slot. The record has it in UTC. */
function nearest({ nearestIdleTime }: Consultant) {
  const [day, month, year] = nearestIdleTime!.date.split('/').map(Number) as [number, number, number];
  return Date.UTC(year, month - 1, day, 0, nearestIdleTime!.time.from);
}

test('every filter leaves some consultants, and only those that match', async () => {
  const { data: all, totalCount } = await search({ limit: 500 });
  expect(all).toHaveLength(totalCount);
  const { typeId, subTypeId, acceptedLanguage, subcategory } = all[1]!;
  const [language] = acceptedLanguage.slice(-1) as [Named];
  const [symptom] = subcategory as [Named];
  const has = (list: Named[], { _id }: Named) => list.some((item) => item._id === _id);
  // At any hour, tomorrow's first free times are before this.
  const soon = Date.now() + 2 * 86_400_000;

  const cases: [object, (consultant: Consultant) => boolean][] = [
    [{ type: 'doctor' }, ({ type }) => type === 'doctor'],
    [{ types: `${typeId._id},other` }, (one) => one.typeId._id === typeId._id],
    [{ subTypes: subTypeId._id }, (one) => one.subTypeId._id === subTypeId._id],
    [{ gender: 'female' }, ({ gender }) => gender === 'female'],
    [{ speciality: 'Family Consultant' }, ({ speciality }) => speciality === 'Family Consultant'],
    [{ acceptedLanguage: language._id }, (one) => has(one.acceptedLanguage, language)],
    [{ subcategories: symptom._id }, (one) => has(one.subcategory, symptom)],
    [{ min_cost: 300, max_cost: 400 }, ({ cost }) => cost >= 300 && cost <= 400],
    [{ isEmployee: true, maxEmployeeCost: 200 }, (one) => one.employeeCost > 0 && one.employeeCost <= 200],
    [{ isHalvioPlus: true }, ({ isHalvioPlus }) => isHalvioPlus],
    [{ canOffer50PercentDiscount: true }, (one) => one.canOffer50PercentDiscount],
    [{ nearestIdleStartDate: Date.now(), nearestIdleEndDate: soon }, (one) => nearest(one) < soon],
    [{ type: 'specialist', gender: 'male' }, (one) => one.type !== 'doctor' && one.gender === 'male'],
  ];
  for (const [params, fits] of cases) {
    const expected = all.filter(
      (one) => (one.nearestIdleTime || !('nearestIdleEndDate' in params)) && fits(one),
    );
    const { data } = await search({ ...params, limit: 500 });
    expect([params, data.map(({ _id }) => _id)]).toEqual([params, expected.map(({ _id }) => _id)]);
    expect(data.length).toBeGreaterThan(0);
    expect(data.length).toBeLessThan(totalCount);
  }
});

test('names are found in both languages, and sorted lists are sorted over all pages', async () => {
  const { data } = await search({ text: 'نوره' });
  expect(data.map(({ name }) => name).join()).toMatch(/Noura/);

  const first = await search({ sortByCost: 'ASC', page: 1 });
  const second = await search({ sortByCost: 'ASC', page: 2 });
  const costs = [...first.data, ...second.data].map(({ cost }) => cost);
  expect(first.pageCount).toBeGreaterThan(4);
  expect(costs).toHaveLength(40);
  expect(costs).toEqual(costs.toSorted((a, b) => a - b));
});

test('the nearest slot of a consultant is the first of the schedule', async () => {
  const { data } = await search({ removeConsultantsWithNoNearestIdleTime: true });
  const [consultant] = data as [Consultant];
  const [shortest] = await get<{ _id: string }[]>('v2.0/api/duration', { consultantId: consultant._id });
  const { availableDates } = await get<{ availableDates: { date: string; ranges: { range: number[] }[] }[] }>(
    'v2.0/api/consultant-busy-schedules/available-dates',
    { consultant: consultant._id, duration: shortest!._id },
  );
  const { date, ranges } = availableDates[0]!;
  expect(Date.parse(date) + ranges[0]!.range[0]! * 60_000).toBe(nearest(consultant));
});

test('a question is answered after a while, and a reminder is stored', async () => {
  const { data } = await search({ limit: 1 });
  const { _id } = data[0]!;
  const path = `v2.0/api/consultants/${_id}/questions`;
  await client.post(path, { question: 'Can we speak English?' });
  const all = await get<{ data: { question: string; answer?: string }[] }>(path);
  expect(all.data[0]).toMatchObject({ question: 'Can we speak English?' });
  const answered = await get<typeof all>(path, { withAnswers: true });
  expect(answered.data.every(({ answer }) => answer)).toBe(true);
  await expect(client.post(path, { question: 'a'.repeat(141) })).rejects.toThrow('400');

  const { data: reply } = await client.put<{ patients: string[] }>(
    `api/consultants/subscribe?consultantId=${_id}`,
  );
  expect(reply.patients).toEqual([(await service.session()).user.id]);
  expect((await search({ limit: 1 })).data[0]).toMatchObject({ subscribed: true });
});

import { convertScheduleToServer } from '@/foundation/schedule';
import { type ConsultantRequest, consultantSearchParams } from './search-params';

const doctors: ConsultantRequest = { listKey: 'doctors-list', isDoctors: true };
const others: ConsultantRequest = { listKey: 'specialists-list' };
const paged = { page: 1, limit: 20 };

/** What is sent beside the page. */
const sent = (request: ConsultantRequest) => {
  const { page, limit, ...params } = consultantSearchParams(request);
  return params;
};

test.each<[string, ConsultantRequest, string | undefined]>([
  ['the doctors', doctors, 'doctor'],
  ['the others', others, 'specialist'],
  ['a list of its own', { listKey: 'clinics-consultants-list' }, undefined],
  ['an order', { ...doctors, sortBy: { cost: 'ASC', rate: null, favCount: null } }, 'doctor'],
  ['a clinic', { ...others, mainClinics: 'm' }, 'specialist'],
  ['a business type', { ...others, businessType: 'b' }, 'specialist'],
  ['an insurance that need not pay', { ...others, insuranceData: { cchi: 'c', adult: true } }, 'specialist'],
  ['an employee', { ...doctors, isEmployee: true }, 'doctor'],
  ['an insurance that pays', { ...others, insuranceData: { coversInsurance: 'true' } }, undefined],
  ['a name', { ...others, name: 'نورة' }, undefined],
  ['a selection with nothing in it', { ...others, selection: {} }, undefined],
  ['a tab of one type', { ...others, tabTypeId: 'no-fetch' }, undefined],
  ['half a window', { ...others, nearestIdleTimeStartDate: 1 }, undefined],
  ['members’ consultants', { ...others, isHalvioPlusConsultants: true }, undefined],
])('%s: doctors apart from the others?', (_what, request, type) => {
  expect(consultantSearchParams(request).type).toBe(type);
});

test.each<[string, ConsultantRequest, object]>([
  ['nothing', {}, {}],
  ['the sub-clinic alone', { subClinics: 's', mainClinics: 'm' }, { subClinics: 's' }],
  ['the chip before the tab', { typeId: 'a,b', tabTypeId: 'c' }, { types: 'a,b' }],
  ['the tab, known or not', { tabTypeId: 'no-fetch' }, { types: 'no-fetch' }],
  [
    'a window in place of the tab',
    { tabTypeId: 'c', nearestIdleTimeStartDate: 5, nearestIdleTimeEndDate: 9 },
    { nearestIdleStartDate: 5, nearestIdleEndDate: 9 },
  ],
  [
    'the selection before every chip',
    {
      typeId: 'chip',
      tabTypeId: 'tab',
      businessType: 'chip',
      selection: { typeId: 'chosen', businessType: ['x', 'y'], subcategory: [], gender: null },
    },
    { types: 'chosen', businessType: 'x,y' },
  ],
  [
    'prices of 30 minutes as those of an hour',
    { selection: { budget: [150, 50] } },
    { min_cost: 100, max_cost: 300 },
  ],
  [
    'prices of an hour as they are',
    { selection: { budget: [50, 150], selectedDuration: 60 } },
    { min_cost: 50, max_cost: 150 },
  ],
  ['no bounds from one price', { selection: { budget: [50] } }, {}],
  [
    'an employee’s bounds, the lowest of them open',
    { isEmployee: true, selection: { budget: [0, 150] } },
    { isEmployee: 'true', maxEmployeeCost: 300 },
  ],
  [
    'the insurance that the list was opened with',
    {
      sortBy: { cost: null, rate: null, favCount: null, insuranceConsultants: { cchi: 'own', adult: true } },
      insuranceData: { cchi: 'given', adult: false },
    },
    { coversInsurance: 'true', cchi: 'given', adult: 'false' },
  ],
  [
    'a policy alone while the patient’s age is sealed',
    { sortBy: { cost: null, rate: null, favCount: null, insuranceConsultants: { cchi: 'own' } } },
    { coversInsurance: 'true', cchi: 'own' },
  ],
])('a search sends %s', (_what, request, params) => expect(sent(request)).toEqual(params));

test('personal growth stands for its own sub-categories until one is chosen', () => {
  const growth = { selfDevelopment: true };
  expect(String(sent({ ...growth, selection: { subcategory: [] } }).subcategories).split(',')).toHaveLength(
    14,
  );
  expect(sent({ ...growth, selection: { subcategory: ['chosen'] } })).toEqual({ subcategories: 'chosen' });
  expect(sent({ ...growth, subcategory: 'chip' })).toEqual({ subcategory: 'chip' });
});

test('a page has as many consultants as the selection says, or else as the caller says', () => {
  expect(consultantSearchParams({ selection: { limit: 3 }, limit: 1, page: 2 })).toEqual({
    page: 2,
    limit: 3,
  });
  expect(consultantSearchParams({ limit: 1, page: 0 })).toEqual({ page: 1, limit: 1 });
  expect(consultantSearchParams({})).toEqual(paged);
});

describe('times are turned from Riyadh’s into the server’s own days', () => {
  beforeEach(() => jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-180));
  afterEach(() => jest.restoreAllMocks());

  const day = new Date(2024, 2, 5);
  test.each([
    ['in the small hours', 60, '2024-03-04T00:00:00.000Z', 1320],
    ['on the server’s midnight', 180, '2024-03-05T00:00:00.000Z', 0],
    ['in the evening', 1439, '2024-03-05T00:00:00.000Z', 1259],
  ])('a minute %s', (_when, slot, date, serverSlot) => {
    expect(sent({ date: day, slot })).toEqual({ date, slot: serverSlot });
    expect(sent({ nearestIdleTimeDate: day, nearestIdleTimeSlot: slot })).toEqual({
      nearestIdleTimeSpecificDate: date,
      nearestIdleTimeSpecificSlot: serverSlot,
    });
  });

  const windowOf = (range: [number, number]) =>
    Object.values(convertScheduleToServer([{ date: '2024-03-05T00:00:00.000Z', slots: [{ range }] }], true));

  test('a whole day lies in two of the server’s days, half an hour in one', () => {
    expect(sent({ selectedTimeSlots: windowOf([0, 1440]) })).toEqual({
      date: '2024-03-04T00:00:00.000Z',
      startSlot: 1260,
      endSlotDate: '2024-03-05T00:00:00.000Z',
      endSlot: 1260,
    });
    expect(sent({ selectedTimeSlots: windowOf([180, 210]) })).toEqual({
      date: '2024-03-05T00:00:00.000Z',
      startSlot: 0,
      endSlot: 30,
    });
  });
});

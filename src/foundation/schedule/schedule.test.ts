import { strings } from '@/foundation/strings';
import {
  convertScheduleToLocal,
  convertScheduleToServer,
  getDatesInRange,
  type MinuteRange,
  slotHere,
  slotInServerTime,
  wordSchedule,
} from '.';

const DAY = '2024-03-10T00:00:00.000Z';

/** Puts the device into a time zone; a change of the clocks happens at the given moment. */
function useZone(offset: number, changed?: { at: string; to: number }) {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    return -(changed && this >= new Date(changed.at) ? changed.to : offset);
  });
}

beforeEach(() => strings.setLanguage('en'));
afterEach(() => {
  jest.restoreAllMocks();
  strings.setLanguage('ar');
});

test('a slot that was chosen before a flight stays the same moment, and is read by the clock of the place', () => {
  useZone(180);
  const range: MinuteRange = [1230, 1260];
  const [chosen] = Object.values(convertScheduleToLocal([{ date: DAY, slots: [{ range }] }]))[0]!.slots;
  expect([chosen!.from, slotHere(chosen!)]).toEqual(['11:30 pm', chosen]);
  useZone(330);
  expect(slotInServerTime(chosen!)).toEqual({ date: DAY, slot: 1230 });
  const here = slotHere(chosen!);
  expect(here).toMatchObject({ from: '02:00 am', dateValue: '2024-03-11T00:00:00.000Z' });
  expect(slotInServerTime(here)).toEqual({ date: DAY, slot: 1230 });
});

type Placed = Record<string, MinuteRange[]>;
const placedIn = (schedule: ReturnType<typeof convertScheduleToLocal>): Placed =>
  Object.fromEntries(
    Object.entries(schedule).map(([day, { slots }]) => [day, slots.map(({ slot }) => slot)]),
  );

test.each<[offset: number, range: MinuteRange, mode: string, whole: Placed, split?: Placed]>([
  [180, [600, 660], 'SAME_DAY', { '2024-03-10': [[780, 840]] }],
  [180, [1200, 1260], 'SAME_DAY', { '2024-03-10': [[1380, 1440]] }],
  [
    180,
    [1230, 1290],
    'PARTIAL_NEXT_DAY',
    { '2024-03-10': [[1410, 1440]] },
    { '2024-03-10': [[1410, 1440]], '2024-03-11': [[0, 30]] },
  ],
  [180, [1260, 1320], 'NEXT_DAY', { '2024-03-11': [[0, 60]] }],
  [-300, [240, 300], 'PREVIOUS_DAY', { '2024-03-09': [[1380, 1440]] }],
  [
    -300,
    [240, 360],
    'PARTIAL_PREVIOUS_DAY',
    { '2024-03-09': [[1380, 1440]] },
    { '2024-03-09': [[1380, 1440]], '2024-03-10': [[0, 60]] },
  ],
  [-300, [300, 360], 'SAME_DAY', { '2024-03-10': [[0, 60]] }],
  // Single points in time, as a search for one moment has them.
  [180, [1260, 1260], 'NEXT_DAY', { '2024-03-11': [[0, 0]] }],
  [-300, [300, 300], 'SAME_DAY', { '2024-03-10': [[0, 0]] }],
])('at UTC%i minutes the range %j is of the kind %s', (offset, range, mode, whole, split = whole) => {
  useZone(offset);
  const days = [{ date: DAY, slots: [{ range }] }];
  expect(placedIn(convertScheduleToLocal(days))).toEqual(whole);
  expect(placedIn(convertScheduleToLocal(days, true))).toEqual(split);

  const [slot] = Object.values(convertScheduleToLocal(days)).flatMap(({ slots }) => slots);
  expect(slot!.mode).toBe(mode);
  expect(slotInServerTime(slot!)).toEqual({ date: DAY, slot: range[0] });
});

test('before and after a change of the clocks, a slot has the time of its own day, there and back', () => {
  useZone(60, { at: '2024-03-31T01:00:00Z', to: 120 });
  const days = ['2024-03-30', '2024-03-31', '2024-04-01'].map((day) => ({
    date: `${day}T00:00:00.000Z`,
    slots: [{ range: [0, 30] as MinuteRange }, { range: [600, 660] as MinuteRange }],
  }));
  const schedule = convertScheduleToLocal(days);
  expect(placedIn(schedule)).toEqual({
    '2024-03-30': [
      [60, 90],
      [660, 720],
    ],
    '2024-03-31': [
      [60, 90],
      [720, 780],
    ],
    '2024-04-01': [
      [120, 150],
      [720, 780],
    ],
  });
  const back = Object.values(schedule).map(({ slots }) => slots.map((slot) => slotInServerTime(slot)));
  expect(back).toEqual(days.map(({ date }) => [0, 600].map((slot) => ({ date, slot }))));
});

test('a slot keeps what the server says of it and is worded in the language of the moment', () => {
  useZone(180);
  const range = { utcId: 'one', range: [540, 1260] as MinuteRange, complementaryDate: 'next' };
  const schedule = convertScheduleToLocal([{ date: DAY, slots: [range, { ...range, utcId: 'two' }] }]);
  expect(schedule['2024-03-10']).toMatchObject({
    date: DAY,
    marked: true,
    slots: [
      { rangeUtcId: 'one', complementaryDate: 'next', from: '12:00 pm', to: '12:00 am', dateValue: DAY },
      { rangeUtcId: 'two' },
    ],
  });
  strings.setLanguage('ar');
  expect(wordSchedule(schedule)['2024-03-10']!.slots[0]).toMatchObject({ from: '12:00 م', to: '12:00 ص' });
});

test('a window of the evening covers two days of the server, and a broken range none', () => {
  useZone(-300);
  const evening = { range: [1080, 1200] as MinuteRange };
  const broken = [{ range: [60, 0] }, {}] as never[];
  const days = convertScheduleToServer([{ date: new Date(DAY), slots: [evening, ...broken] }], true);
  expect(placedIn(days)).toEqual({ '2024-03-10': [[1380, 1440]], '2024-03-11': [[0, 60]] });
});

test.each([
  ['2024-03-01T00:00', '2024-03-03T00:00', 4],
  ['2024-03-01T10:00', '2024-03-03T09:00', 3],
])('the days from %s to %s', (start, end, count) => {
  const dates = getDatesInRange(new Date(start), new Date(end));
  expect(dates).toHaveLength(count);
  expect(dates.map((date) => date.getDate())).toEqual([1, 2, 3, 4].slice(0, count));
});

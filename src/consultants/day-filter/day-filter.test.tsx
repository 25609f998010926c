import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import {
  ConsultantsCalenderHeader,
  type DayFilter,
  noDayFilter,
} from '@/consultants/tabs/ConsultantsListWithCalender';
import { type TimeWindow } from '@/server/consultants';
import { setCalendarLocale } from '@/foundation/calendar';
import { navigationRef } from '@/foundation/navigation';
import { recorder } from '@/platform/sinks';
import { renderIn } from '@/ui-kit/testing';
import { HeaderCalendar } from './HeaderCalendar';
import { serverWindow } from './time-windows';

jest.mock('@/server/account', () => ({
  ...jest.requireActual('@/server/account'),
  useAppSettings: () => ({ data: { dismissibleDurationLimit: 60 } }),
}));

beforeEach(() => {
  setCalendarLocale('en');
  jest.useFakeTimers({ now: new Date(2026, 11, 22, 9, 10) });
  recorder.clear();
});
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/** The days are called what can be read on them first. */
const press = (label: string) => fireEvent.click(screen.getByLabelText(new RegExp(`(^|, )${label}$`)));
/** The calendar is there once its sheet has risen. */
const openCalendar = () => {
  press('Choose a day and time');
  wait(1000);
};
const turnWheel = (key: string) => fireEvent.keyDown(screen.getByLabelText('Time of the session'), { key });
/** Every conversion gives its slots new ids. */
const sameSlot = (day: TimeWindow[number]) => ({
  ...day,
  slots: day.slots.map((slot) => ({ ...slot, rangeUtcId: expect.any(String) as string })),
});
const lit = () =>
  [...document.querySelectorAll('button[aria-pressed="true"]')].map((chip) =>
    chip.getAttribute('aria-label')?.split(', ').at(-1),
  );

test('a day counts at once and a second tap takes it back; a time of the sheet lights the calendar', () => {
  const asked: TimeWindow[] = [];
  function Host() {
    const [slots, setSlots] = useState<TimeWindow>([]);
    return (
      <HeaderCalendar
        selectedTimeSlots={slots}
        setSelectedTimeSlots={(next) => {
          asked.push(next);
          setSlots(next);
        }}
      />
    );
  }
  renderIn('en', <Host />);
  press('Thursday 24 December');
  expect(lit()).toEqual(['Thursday 24 December']);
  expect(recorder.calls.map(({ operation }) => operation)).toHaveLength(4);
  press('Thursday 24 December');
  expect(asked[1]).toEqual([]);
  expect(recorder.calls).toHaveLength(4);

  openCalendar();
  press('Search');
  wait(1000);
  expect(lit()).toEqual(['Choose a day and time']);
  expect(asked[2]).toEqual(serverWindow('2026-12-22', [660, 690]).map(sameSlot));
});

test('a time that is too near is put off, with the way to an instant session', () => {
  const opened: unknown[] = [];
  navigationRef.current = {
    isReady: () => true,
    getRootState: () => undefined,
    addListener: () => () => {},
    navigate: (...route: unknown[]) => opened.push(route),
  } as unknown as typeof navigationRef.current;
  renderIn('en', <HeaderCalendar selectedTimeSlots={[]} setSelectedTimeSlots={() => {}} />);
  openCalendar();
  expect(screen.queryByText(/earliest/)).toBeNull();
  turnWheel('ArrowUp');
  expect(screen.getByText('The earliest time you can book is 11:00 am.')).toBeTruthy();
  expect(document.querySelector('[role=option][aria-selected=true]')!.textContent).toBe('11:00 am');
  wait(200);
  turnWheel('ArrowDown');
  expect(screen.queryByText(/earliest/)).toBeNull();

  turnWheel('Home');
  fireEvent.click(screen.getByText('Book an instant session'));
  expect(opened).toEqual([
    ['home-bottom-tabs', { screen: 'home', params: { showInstantConsultModal: true } }],
  ]);
});

test('late in the evening the sheet says that the first time is tomorrow', () => {
  jest.setSystemTime(new Date(2026, 11, 22, 22, 10));
  const setSlots = jest.fn();
  renderIn('en', <HeaderCalendar selectedTimeSlots={[]} setSelectedTimeSlots={setSlots} />);
  const chosen = () => [
    lit().at(-1),
    document.querySelector('[role=option][aria-selected=true]')!.textContent,
  ];
  openCalendar();
  expect(chosen()).toEqual(['23 December', '12:00 am']);
  expect(screen.queryByText(/earliest/)).toBeNull();
  press('22 December');
  expect(chosen()).toEqual(['23 December', '12:00 am']);
  expect(screen.getByText('The earliest time you can book is 12:00 am.')).toBeTruthy();

  turnWheel('ArrowDown');
  expect(chosen()).toEqual(['23 December', '12:30 am']);
  expect(screen.queryByText(/earliest/)).toBeNull();
  press('Search');
  expect(setSlots.mock.calls).toEqual([[serverWindow('2026-12-23', [30, 60]).map(sameSlot)]]);
});

test('the tabbed lists get a pair of moments, and know which chip it came from', () => {
  const choose = jest.fn<void, [object]>();
  let state: DayFilter;
  function Host() {
    const [day, setDay] = useState(noDayFilter);
    state = day;
    return <ConsultantsCalenderHeader day={day} setDay={setDay} choose={choose} />;
  }
  renderIn('en', <Host />);
  const given = () => choose.mock.calls.splice(0).flatMap(([pair]) => Object.values(pair) as unknown[]);

  press('Thursday 24 December');
  expect(given()).toEqual([]);
  wait(200);
  expect(given()).toEqual([+new Date(2026, 11, 24), +new Date(2026, 11, 25) - 1]);
  expect(lit()).toEqual(['Thursday 24 December']);
  // The list stays open over midnight.
  wait(15 * 3_600_000);
  expect(lit()).toEqual(['Thursday 24 December']);
  press('Thursday 24 December');
  wait(200);
  expect(given()).toEqual([null, null]);

  openCalendar();
  press('23 December');
  turnWheel('End');
  press('Search');
  wait(1000);
  const half = [+new Date(2026, 11, 23, 23, 30), +new Date(2026, 11, 24)];
  expect(given()).toEqual(half);
  expect(state!).toMatchObject({ selectedDay: '2026-12-23', timeRange: [1410, 1440], isFromSheet: true });
  expect(lit()).toEqual(['Choose a day and time']);
});

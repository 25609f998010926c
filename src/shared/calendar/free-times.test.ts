import { act, renderHook } from '@testing-library/react';
import { type LocalSchedule, type ScheduleSlot } from '@/foundation/schedule';
import { monthBounds } from './days';
import { settleTime, useFreeTimes } from './free-times';

const day = (key: string, ...minutes: number[]) => ({
  [key]: {
    date: key,
    marked: true as const,
    slots: minutes.map((fromValue) => ({ dateValue: `${key}T00:00:00.000Z`, fromValue }) as ScheduleSlot),
  },
});
const schedule: LocalSchedule = { ...day('2026-05-10', 540, 630, 720), ...day('2026-05-12', 600) };

test.each<
  [string, Parameters<typeof settleTime>[2], Parameters<typeof settleTime>[3], string, number | undefined]
>([
  ['nothing is chosen yet', undefined, undefined, '2026-05-10', 540],
  ['a time from 10:00 on is wanted', undefined, { day: '2026-05-10', minute: 600 }, '2026-05-10', 630],
  ['the day has nothing so late', undefined, { day: '2026-05-10', minute: 800 }, '2026-05-10', 540],
  ['the wanted day is full', undefined, { day: '2026-05-11' }, '2026-05-10', 540],
  ['the chosen time is still free', { day: '2026-05-12', minute: 600 }, undefined, '2026-05-12', 600],
  ['the chosen time has gone', { day: '2026-05-10', minute: 660 }, undefined, '2026-05-10', undefined],
  ['only a day is chosen', { day: '2026-05-12' }, { minute: 600 }, '2026-05-12', undefined],
  ['the whole day has gone', { day: '2026-05-11', minute: 540 }, undefined, '2026-05-10', undefined],
])('when %s', (_what, chosen, wanted, expectedDay, expectedMinute) => {
  const settled = settleTime(schedule, Object.keys(schedule), chosen, wanted);
  expect([settled.day, settled.slot?.fromValue]).toEqual([expectedDay, expectedMinute]);
});

test('a month is asked for by its own first and last day, even right after midnight on the first', () => {
  expect(monthBounds(new Date(2028, 1, 1, 0, 30))).toEqual({
    start: '2028-02-01T00:00:00Z',
    end: '2028-02-29T00:00:00Z',
  });
});

const setSlot = jest.fn();
const useTimes = (data: LocalSchedule | undefined, lengthId?: string) =>
  useFreeTimes({
    schedule: { data, isFetching: !data } as never,
    lengthId,
    isFixed: true,
    slot: undefined,
    setSlot,
    onMonthChange: jest.fn(),
  });
const of = (...minutes: number[]) => day('2999-05-10', ...minutes);

test.each([
  ['stands only where nothing earlier suits', false, 540],
  ['stays once it was tapped', true, 600],
])('the first time for one length %s in another', (_what, isTapped, minute) => {
  const long = { data: of(600, 660), length: 'long' };
  const { result, rerender } = renderHook(({ data, length }) => useTimes(data, length), {
    initialProps: long,
  });
  if (isTapped) {
    act(() => result.current.chooseSlot(result.current.slots[1]!));
    act(() => result.current.chooseSlot(result.current.slots[0]!));
  }
  rerender({ data: of(540, 600, 660), length: 'short' });
  expect(setSlot).toHaveBeenLastCalledWith(expect.objectContaining({ fromValue: minute }));
});

test('the host has no time while those of another length load, and then gets the same one back', () => {
  const { result, rerender } = renderHook((data) => useTimes(data), {
    initialProps: of(540, 600) as LocalSchedule | undefined,
  });
  act(() => result.current.chooseSlot(result.current.slots[1]!));
  expect(setSlot).toHaveBeenLastCalledWith(expect.objectContaining({ fromValue: 600 }));
  rerender(undefined);
  expect(setSlot).toHaveBeenLastCalledWith(undefined);
  expect(result.current.state).toBe('loading');
  rerender(of(540, 600, 660));
  expect(setSlot).toHaveBeenLastCalledWith(expect.objectContaining({ fromValue: 600 }));
});

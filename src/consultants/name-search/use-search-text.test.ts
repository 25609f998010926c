/*
 * Drives `useSearchText` with fake timers and records each text it reports, to pin down when a
 * text settles, which input is refused and what unmounting cancels.
 */
import { act, renderHook } from '@testing-library/react';
import { SETTLE_TIME, useSearchText } from './use-search-text';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function openField() {
  const settled: string[] = [];
  const { result, unmount } = renderHook(() => useSearchText((text) => settled.push(text)));
  // The default pause of 300 ms is shorter than `SETTLE_TIME`, so it stands for somebody still
  // typing.
  const type = (text: string, pause = 300) => {
    act(() => result.current.change(text));
    act(() => void jest.advanceTimersByTime(pause));
  };
  // `shown` is a function because `result.current` is replaced at each render; a plain value would
  // go stale.
  return { settled, type, unmount, shown: () => result.current.text };
}

test('a text settles once, when nobody types any more; so does an emptied field', () => {
  const { settled, type } = openField();
  // Nothing has been typed yet, so even a full wait must not report the initial empty text.
  act(() => void jest.advanceTimersByTime(SETTLE_TIME));
  for (const text of ['ن', 'نو', 'نور']) type(text);
  expect(settled).toEqual([]);
  type('نورة', SETTLE_TIME);
  type('', SETTLE_TIME);
  expect(settled).toEqual(['نورة', '']);
});

test('blanks alone are refused, blanks beside letters stay', () => {
  const { settled, type, shown } = openField();
  type('   ', SETTLE_TIME);
  expect([shown(), settled]).toEqual(['', []]);
  type(' سارة ', SETTLE_TIME);
  expect([shown(), settled]).toEqual([' سارة ', [' سارة ']]);
});

// The 300 ms after typing leave 900 ms to go at the unmount; the full wait afterwards shows that
// the timer is gone.
test('a text that was still to settle goes with the screen', () => {
  const { settled, type, unmount } = openField();
  type('نورة');
  unmount();
  jest.advanceTimersByTime(SETTLE_TIME);
  expect(settled).toEqual([]);
});

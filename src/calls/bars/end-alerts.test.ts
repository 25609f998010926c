import { playSignal } from '@/platform/audio';
import { warnBefore } from './end-alerts';

jest.mock('@/platform/audio', () => ({ playSignal: jest.fn() }));

/** The seconds at which something is heard. */
function heard(work: () => void, seconds = 700) {
  const times: number[] = [];
  const start = Date.now();
  jest.mocked(playSignal).mockImplementation(() => void times.push((Date.now() - start) / 1000));
  work();
  jest.advanceTimersByTime(seconds * 1000);
  return times;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['long before the end', 600, [300, 570, 580, 590]],
  ['just in time for a sound', 20, [0, 10]],
  ['in the last seconds', 9, []],
  ['after the end', -60, []],
])('a call that begins %s', (_, endsIn, expected) => {
  expect(heard(() => warnBefore(Date.now() + endsIn * 1000))).toEqual(expected);
});

test('a session that is made longer warns before its new end, and no longer before the earlier one', () => {
  const times = heard(() => {
    const end = Date.now() + 40_000;
    const stop = warnBefore(end);
    setTimeout(() => {
      stop();
      warnBefore(end + 600_000);
    }, 15_000);
  });
  expect(times).toEqual([10, 340, 610, 620, 630]);
});

import { atServerTime, noteServerTime, serverNow, watchServerTime } from './server-time';

const HOUR = 3_600_000;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  noteServerTime(0, 0);
  jest.useRealTimers();
});

test('a reply that fits the clock leaves it alone; a wrong clock is put right, and nonsense changes nothing', () => {
  const heard = jest.fn();
  const stop = watchServerTime(heard);
  noteServerTime(-300, 900);
  noteServerTime(Number.NaN, Number.NaN);
  noteServerTime(HOUR, HOUR - 1);
  expect(serverNow()).toBe(Date.now());
  expect(heard).not.toHaveBeenCalled();
  noteServerTime(HOUR - 500, HOUR + 500);
  expect(serverNow()).toBe(Date.now() + HOUR);
  expect(heard).toHaveBeenCalledTimes(1);
  stop();
});

test('something that waits for a moment comes when the servers say that it has come, and once', () => {
  const work = jest.fn();
  const never = jest.fn();
  atServerTime(serverNow() + 60 * 24 * HOUR, work);
  atServerTime(serverNow() + HOUR, never)();
  jest.advanceTimersByTime(59 * 24 * HOUR);
  noteServerTime(-HOUR, -HOUR);
  jest.advanceTimersByTime(24 * HOUR);
  expect(work).not.toHaveBeenCalled();
  jest.advanceTimersByTime(HOUR);
  noteServerTime(HOUR, HOUR);
  jest.runAllTimers();
  expect(work).toHaveBeenCalledTimes(1);
  expect(never).not.toHaveBeenCalled();
});

test('whoever comes back after a sleep, in which timers stand still, finds that the moment has come', () => {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('visible');
  const work = jest.fn();
  atServerTime(serverNow() + HOUR, work);
  jest.setSystemTime(Date.now() + 8 * HOUR);
  document.dispatchEvent(new Event('visibilitychange'));
  jest.advanceTimersByTime(1);
  expect(work).toHaveBeenCalledTimes(1);
});

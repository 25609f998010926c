import { AppState, Platform } from 'react-native';
import runner from 'react-native-background-actions';
import { checkPermission } from '../permissions';
import { startTask, stopTask } from './task.native';

let mockIsRunning = false;
jest.mock('react-native-background-actions', () => ({
  isRunning: () => mockIsRunning,
  start: jest.fn(async () => void (mockIsRunning = true)),
  stop: jest.fn(async () => void (mockIsRunning = false)),
  updateNotification: jest.fn(async () => {}),
}));
jest.mock('../permissions', () => ({ checkPermission: jest.fn(async () => 'denied') }));

jest.replaceProperty(Platform, 'OS', 'android');
const state = jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('active');
const uses = () => jest.mocked(runner.start).mock.calls.map(([, options]) => options.foregroundServiceType);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a task goes on behind other apps, and may also use what was allowed after its start', async () => {
  let text = 'waiting';
  void startTask({ taskName: 'call', taskTitle: 'Call', taskDesc: text, describe: () => text });
  await jest.advanceTimersByTimeAsync(3000);
  jest
    .mocked(checkPermission)
    .mockImplementation(async (kind) => (kind === 'microphone' ? 'granted' : 'denied'));
  await jest.advanceTimersByTimeAsync(3000);
  expect(uses()).toEqual([['phoneCall'], ['phoneCall', 'microphone']]);

  state.mockReturnValue('background');
  text = '00:01';
  await jest.advanceTimersByTimeAsync(3000);
  expect(runner.updateNotification).toHaveBeenCalledWith({ taskDesc: '00:01' });
  expect(runner.stop).toHaveBeenCalledTimes(1);

  void stopTask();
  await jest.advanceTimersByTimeAsync(5000);
  expect([mockIsRunning, uses().length]).toEqual([false, 2]);
});

import { AppRegistry, AppState, NativeModules, Platform } from 'react-native';
import CallKeep from 'react-native-callkeep';
import { type SystemCalls } from './types';

type Task = (payload: { data: object }) => Promise<void>;
let mockTask: Task;
jest.mock('expo-task-manager', () => ({
  defineTask: (_name: string, task: Task) => void (mockTask = task),
}));
jest.mock('expo-notifications', () => ({ registerTaskAsync: async () => {} }));
jest.mock('react-native-voip-push-notification', () => ({}));
jest.mock('react-native-callkeep', () => ({
  __esModule: true,
  default: {
    addEventListener: jest.fn(),
    endCall: jest.fn(),
    hasPhoneAccount: async () => true,
    reportEndCallWithUUID: jest.fn(),
  },
  CONSTANTS: { END_CALL_REASONS: { REMOTE_ENDED: 2 } },
}));
jest.mock('../device', () => ({ isIos: false }));

const setup = jest.fn();
Object.assign(AppRegistry, { registerHeadlessTask: () => {} });
Object.assign(NativeModules, { RNCallKeep: { setup } });
jest.spyOn(Platform, 'Version', 'get').mockReturnValue(29);
jest.spyOn(AppState, 'currentState', 'get').mockReturnValue('background');
const watch = jest.spyOn(AppState, 'addEventListener');

let service: SystemCalls;
beforeAll(async () => {
  ({ service } = await import('./service.native'));
});

/** A call rings while the app is behind or closed, and ends. Tells whether its task is over then. */
async function ring(uuid: string, answer = () => {}) {
  let isOver = false;
  void mockTask({ data: { data: { type: 'call', uuid } } }).then(() => (isOver = true));
  answer();
  service.end(uuid);
  await new Promise((done) => setTimeout(done));
  return isOver;
}

test('an answered call leaves an Android phone ready for the next one', async () => {
  expect(await ring('missed')).toBe(true);
  // The end of the last task would cut an app that a push has started off from all others.
  expect(await ring('answered', () => watch.mock.calls.forEach(([, tell]) => tell('active')))).toBe(false);
  // This would silence a call that goes on in the app.
  expect(CallKeep.endCall).not.toHaveBeenCalled();

  await service.prepare({ appName: 'Halvio', notice: '' });
  // The library silences its channel, and this is the one of all pushes.
  expect(setup.mock.lastCall?.[0].foregroundService.channelId).not.toBe('intercom_actions_channel');
});

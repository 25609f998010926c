import { AppRegistry, AppState, NativeModules, Platform } from 'react-native';
import CallKeep from 'react-native-callkeep';
import { type SystemCalls } from './types';

type Task = (payload: { data: object }) => Promise<void>;
let mockTask: Task;
let mockIsIos: boolean;
const mockHear: Partial<Record<string, (event: object) => void>> = {};
const mockFeatures = new Set<string>();
jest.mock('expo-device', () => ({
  hasPlatformFeatureAsync: async (name: string) => mockFeatures.has(name),
}));
jest.mock('expo-task-manager', () => ({
  defineTask: (_name: string, task: Task) => void (mockTask = task),
}));
jest.mock('expo-notifications', () => ({ registerTaskAsync: async () => {} }));
jest.mock('react-native-voip-push-notification', () => ({}));
jest.mock('react-native-callkeep', () => ({
  __esModule: true,
  default: {
    addEventListener: (name: string, listener: () => void) => void (mockHear[name] = listener),
    endCall: jest.fn(),
    hasPhoneAccount: async () => true,
    reportEndCallWithUUID: jest.fn(),
    setMutedCall: jest.fn(),
  },
  CONSTANTS: { END_CALL_REASONS: { REMOTE_ENDED: 2 } },
}));
jest.mock('../device', () => ({
  get isIos() {
    return mockIsIos;
  },
}));
const mockAsk = jest.fn(async () => true);
const mockCheck = jest.fn<Promise<boolean>, []>();
const mockOpenSettings = jest.fn(async () => true);
jest.mock('../permissions/ask-android.native', () => ({ askAndroid: () => mockAsk() }));
jest.mock('../permissions', () => ({ openAppSettings: () => mockOpenSettings() }));
// The browser's side of the library lacks this.
jest.mock('react-native-web/dist/index', () => ({
  PermissionsAndroid: { PERMISSIONS: {}, check: () => mockCheck() },
}));

const setup = jest.fn();
const openPhoneAccounts = jest.fn();
Object.assign(AppRegistry, { registerHeadlessTask: () => {} });
Object.assign(NativeModules, { RNCallKeep: { setup, openPhoneAccounts } });
const version = jest.spyOn(Platform, 'Version', 'get');
const state = jest.spyOn(AppState, 'currentState', 'get');

let service: SystemCalls;
// An Android 10 whose patient looks at another app.
beforeEach(() => {
  mockIsIos = false;
  mockFeatures.add('android.software.connectionservice');
  mockCheck.mockResolvedValue(false);
  version.mockReturnValue(29);
  state.mockReturnValue('background');
});
beforeAll(async () => {
  ({ service } = await import('./service.native'));
});

const prepare = () => service.prepare({ appName: 'Halvio', notice: '' });

test('Android’s task for a call ends with it, and what goes on in the app stays heard', async () => {
  let isOver = false;
  const hear = jest.fn();
  service.onPush(hear);
  void mockTask({ data: { sentTime: 1, data: { type: 'call', uuid: 'a' } } }).then(() => (isOver = true));
  await new Promise((done) => setTimeout(done));
  expect(isOver).toBe(false);
  expect(hear.mock.calls).toMatchObject([[{ id: 'a', sentAt: 1 }]]);
  service.end('a');
  await new Promise((done) => setTimeout(done));
  expect(isOver).toBe(true);
  // This would silence a call that goes on in the app.
  expect(CallKeep.endCall).not.toHaveBeenCalled();

  expect(await prepare()).toBe('ready');
  // The library silences its channel, and this is the one of all pushes.
  expect(setup.mock.lastCall?.[0].foregroundService.channelId).not.toBe('intercom_actions_channel');
});

test('who has refused phone calls can allow them in the settings, and is asked once', async () => {
  version.mockReturnValue(34);
  // Nobody can answer a question behind other apps.
  expect(await prepare()).toBe('failed');
  state.mockReturnValue('active');
  expect([await prepare(), await prepare()]).toEqual(['no-account', 'no-account']);
  expect(mockAsk).toHaveBeenCalledTimes(1);
  await service.openAccountSettings();
  expect([mockOpenSettings, openPhoneAccounts].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);

  mockCheck.mockResolvedValue(true);
  expect(await prepare()).toBe('ready');
  await service.openAccountSettings();
  expect(openPhoneAccounts).toHaveBeenCalledTimes(1);
});

test('a tablet that knows no phone calls is left alone', async () => {
  mockFeatures.clear();
  expect(await prepare()).toBe('ready');
  expect(setup).not.toHaveBeenCalled();
});

test('an iPhone’s call screen and the app mute each other, and neither answers the other’s echo', () => {
  mockIsIos = true;
  const heard: boolean[] = [];
  service.onMuted((isMuted) => heard.push(isMuted));
  const press = (muted: boolean) => mockHear.didPerformSetMutedCallAction!({ callUUID: 'CALL', muted });
  // Before the app has opened the call.
  press(true);
  expect([service.isMuted(), heard]).toEqual([true, [true]]);

  service.opened('call');
  service.setMuted(true);
  expect(CallKeep.setMutedCall).not.toHaveBeenCalled();
  service.setMuted(false);
  press(false);
  expect(jest.mocked(CallKeep.setMutedCall).mock.calls).toEqual([['call', false]]);
  expect(heard).toEqual([true]);

  press(true);
  service.end('call');
  expect([service.isMuted(), heard]).toEqual([false, [true, true]]);
});

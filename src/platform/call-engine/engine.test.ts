import { engine } from './engine.native';

const mockOrders = {
  enableLocalVideo: jest.fn((_isOn: boolean) => 0),
  setEnableSpeakerphone: jest.fn((_isOn: boolean) => 0),
  registerEventHandler: ({ onJoinChannelSuccess }: { onJoinChannelSuccess: () => void }) =>
    void setTimeout(onJoinChannelSuccess),
};
jest.mock('expo-constants', () => ({ expoConfig: { extra: { settings: { CALL_ENGINE_APP_ID: 'id' } } } }));
jest.mock('react-native-agora', () => ({
  ClientRoleType: {},
  ConnectionStateType: {},
  // It does whatever it is told.
  createAgoraRtcEngine: () =>
    new Proxy(mockOrders, { get: (orders, name) => Reflect.get(orders, name) ?? (() => 0) }),
}));

const films = () => mockOrders.enableLocalVideo.mock.lastCall?.[0];

/** Android is locked, or shows another app; or the patient comes back. */
function turn(state: 'hidden' | 'visible') {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  document.dispatchEvent(new Event('visibilitychange'));
}

beforeEach(() => engine.join({ channel: 'group', uid: 1, token: '', microphone: false, camera: false }));
afterEach(async () => {
  await engine.leave();
  turn('visible');
});

test('on Android the camera films only while the patient is there, and goes on with them', async () => {
  expect(await engine.setCamera(true)).toBe(true);
  expect(films()).toBe(true);
  turn('hidden');
  expect(films()).toBe(false);
  turn('visible');
  expect(films()).toBe(true);
  turn('hidden');
  // A host's order holds, too.
  expect(await engine.setCamera(false)).toBe(true);
  turn('visible');
  expect(films()).toBe(false);
});

test('a call that is answered behind the lock films once the patient sees it, and the next one not by itself', async () => {
  turn('hidden');
  expect(await engine.setCamera(true)).toBe(true);
  expect(films()).toBe(false);
  turn('visible');
  expect(films()).toBe(true);
  await engine.leave();
  await engine.join({ channel: 'next', uid: 1, token: '', microphone: false, camera: false });
  turn('hidden');
  turn('visible');
  expect(films()).toBe(false);
});

test('after a phone call on Android the sound comes from where the patient had it', async () => {
  await engine.setLoudspeaker(false);
  mockOrders.setEnableSpeakerphone.mockClear();
  turn('hidden');
  turn('visible');
  expect(mockOrders.setEnableSpeakerphone.mock.calls).toEqual([[false]]);
});

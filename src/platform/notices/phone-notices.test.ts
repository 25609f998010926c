import { type Notification } from 'expo-notifications';
import { AppState } from 'react-native';
import { service } from './service.native';

type Handler = { handleNotification(notice: Notification): Promise<{ shouldShowBanner: boolean }> };
let mockHandler: Handler;
jest.mock('expo-notifications', () => ({
  setNotificationHandler: (handler: Handler) => (mockHandler = handler),
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: () => null,
}));

const words = { title: 'هالفيو', body: 'بدأت جلستك' };
const push = (notification?: object) => ({ type: 'push', remoteMessage: { data: {}, notification } });

// Behind the support messenger, which is a screen of its own on Android, the app is paused but still in front.
test.each([
  ['a push in front is left to the app', 'active', push(words), false],
  ['behind the messenger it is shown', 'background', push(words), true],
  ['one without words is never shown', 'background', push(), false],
  ['a notice of the app’s own always is', 'active', null, true],
] as const)('%s', async (_what, state, trigger, isShown) => {
  jest.spyOn(AppState, 'currentState', 'get').mockReturnValue(state);
  service.configure({});
  const notice = { request: { identifier: '1', content: words, trigger } } as unknown as Notification;
  expect((await mockHandler.handleNotification(notice)).shouldShowBanner).toBe(isShown);
});

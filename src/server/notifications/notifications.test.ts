import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { removeDelivered, setBadge, getBadge, getToken } from '@/platform/notices';
import { signedInService } from '@/server/testing';
import { FCMService, NotifService } from '.';

const service = signedInService();
const KEY = 'fcmToken';

beforeEach(async () => {
  storage.clearAll();
  await removeDelivered();
});

const delivered = () =>
  new Promise<{ identifier: string; title: string; userInfo: object }[]>((tell) =>
    NotifService.getDeliveredNotifications(tell),
  );

test('the server learns the push token of this device, and the app which one it knows', async () => {
  const setUp = jest.fn();
  await FCMService.init(setUp);
  expect(setUp).toHaveBeenCalledTimes(1);
  expect(storage.getString(KEY)).toBe(await getToken());
  await FCMService.setUserFcmToken('token', 'en');
  expect((await service.requests('api/patients/push-tokens')).map(({ body }) => body)).toMatchObject([
    { deviceToken: await getToken(), agent: 'mobile', language: 'ar', deviceId: expect.any(String) },
    { id: store.getState().auth.user!.user.id, deviceToken: 'token', language: 'en' },
  ]);
});

test('a token that the server didn’t take is not kept, and without a patient none is sent', async () => {
  await service.fail({ path: 'api/patients/push-tokens', status: 500 });
  expect(await FCMService.setUserFcmToken('token')).toBe(false);
  store.dispatch({ type: 'auth-reset' });
  expect(await FCMService.setUserFcmToken('token')).toBeUndefined();
  expect(storage.getString(KEY)).toBeUndefined();
  expect(await service.requests('api/patients/push-tokens')).toHaveLength(1);
});

test('notices carry their data, count on within a service and can be taken away', async () => {
  await setBadge(3);
  const notices = new NotifService(
    () => {},
    () => {},
  );
  notices.localNotif('sample.mp3', 'How are you?', 'A message', { data: { appointmentId: 'a' } });
  notices.localNotif(undefined, 'Again', 'Another', {});
  NotifService.showLocalNotification('own', 'A reminder', 'Take a breath', { data: { _id: 'mood' } });
  expect((await delivered()).toSorted((a, b) => a.identifier.localeCompare(b.identifier))).toMatchObject([
    { identifier: '1', title: 'A message', userInfo: { appointmentId: 'a', id: 1 } },
    { identifier: '2', title: 'Another' },
    { identifier: 'own', title: 'A reminder', userInfo: { _id: 'mood', id: 'own' } },
  ]);
  expect(await getBadge()).toBe(0);
  NotifService.removeDeliveredNotificationById('1');
  expect(await delivered()).toHaveLength(2);
  await FCMService.unSubscibe();
  expect(await delivered()).toEqual([]);
});

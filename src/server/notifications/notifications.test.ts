import { waitFor } from '@testing-library/react';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import * as device from '@/platform/notices';
import { getBadge, getToken, removeDelivered, setBadge } from '@/platform/notices';
import { signedInService } from '@/server/testing';
import { FCMService, forgetPushToken, NotifService } from '.';

const service = signedInService();
const KEY = 'fcmToken';

beforeAll(() => device.configureNotices({ pushSource: 'http://service/local/pushes' }));
beforeEach(async () => {
  storage.clearAll();
  await removeDelivered();
});

const delivered = () =>
  new Promise<{ identifier: string; title: string; userInfo: object }[]>((tell) =>
    NotifService.getDeliveredNotifications(tell),
  );

test('the server learns the push token of this device, and the app which one the server knows', async () => {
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

describe('after a sign-out', () => {
  const deleteToken = jest.spyOn(device, 'deleteToken');
  const start = () => FCMService.init(() => {});
  beforeEach(() => deleteToken.mockClear());

  test('a push token that couldn’t be deleted is replaced before the next patient gets pushes', async () => {
    await start();
    const token = await getToken();
    deleteToken.mockRejectedValueOnce(new Error('offline'));
    await FCMService.unSubscibe();
    await waitFor(() => expect(deleteToken).toHaveBeenCalledTimes(1));
    await start();
    const [first, next] = (await service.requests('api/patients/push-tokens')).map(({ body }) => body);
    expect(first).toMatchObject({ deviceToken: token });
    expect(next).toMatchObject({ deviceToken: await getToken() });
    expect(next).not.toMatchObject({ deviceToken: token });
  });

  test('a token that was still on its way is deleted when it has come, and only once', async () => {
    let come = (_token: string) => {};
    jest.spyOn(device, 'getToken').mockReturnValueOnce(new Promise((resolve) => (come = resolve)));
    const starting = start();
    await waitFor(() => expect(device.getToken).toHaveBeenCalled());
    await FCMService.unSubscibe();
    expect(deleteToken).not.toHaveBeenCalled();
    come('late');
    await Promise.all([starting, forgetPushToken()]);
    await forgetPushToken();
    expect(deleteToken).toHaveBeenCalledTimes(1);
  });
});

test('notices carry their data, are numbered within a service, and can be removed', async () => {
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

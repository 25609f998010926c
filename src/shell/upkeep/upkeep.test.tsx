/*
 * Tests three kinds of upkeep for a signed-in patient: the exchange of the access token, the claim
 * of one device, and the reminder about notifications. They work on the app's real store and
 * storage, with a test service in place of the server and a mock for permissions. Several tests
 * stop or switch something while a request is under way, so the order of their steps matters.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { envConfig } from '@/foundation/env-config';
import { storage } from '@/foundation/storage';
import { store } from '@/foundation/store';
import { checkPermission, type PermissionStatus } from '@/platform/permissions';
import { http } from '@/server/client';
import { getCustomUniqueId } from '@/server/session';
import { renderAccessor, signedInService } from '@/server/testing';
import { refreshToken } from '@/server/session';
import { useNotificationsReminder } from './NotificationsReminderModal';
import { useOneDevice } from './SettingsComponent';

jest.mock('@/platform/permissions', () => ({ checkPermission: jest.fn() }));

const service = signedInService();
/**
 * Read afresh on each call, so a value kept from before can be compared with the session after a
 * request.
 */
const session = () => store.getState().auth.user!;

describe('the access token', () => {
  const answer = (body: object) => service.fail({ path: 'api/patients/refresh-jwt', status: 200, body });

  test('is exchanged, and the rest of the session stays', async () => {
    const before = session();
    await answer({ newToken: 'new' });
    await refreshToken();
    expect(session()).toEqual({ ...before, access_token: 'new' });
    expect(http.defaults.headers.common.Authorization).toBe('Bearer new');
  });

  test('of one patient never reaches the next', async () => {
    await answer({ newToken: 'new' });
    // Not awaited yet, so the next patient signs in while this refresh is still pending. Its late
    // answer must change neither the store nor the header.
    const late = refreshToken();
    const next = { access_token: 'theirs', user: { id: 'p2' } };
    store.dispatch({ type: 'auth-user', payload: next });
    await late;
    expect(session()).toEqual(next);
    expect(http.defaults.headers.common.Authorization).toBe('Bearer theirs');
  });

  test('stays when the server gives none', async () => {
    const before = session();
    await answer({});
    await refreshToken();
    // `toBe` asks for the same object, so even an equal copy of the session would fail.
    expect(session()).toBe(before);
  });
});

describe('the one device of a patient', () => {
  const node = () => `${envConfig.USER_DEVICE_ID}/${session().user.id}`;
  beforeEach(() => service.realtime.set(node(), 'the device before'));
  afterEach(() => storage.clearAll());

  test('is the one that signed in last, even if it was restarted before the database knew', async () => {
    const token = 'v2.0/api/patient/:id/generate-token';
    // The first registration fails, which leaves the claim in storage when the hook unmounts. That
    // is the state of an app closed too early.
    await service.fail({ path: token, status: 403, times: 1 });
    const signIn = renderAccessor(() => useOneDevice(undefined));
    await waitFor(async () => expect(await service.requests(token)).toHaveLength(1));
    signIn.unmount();

    const { id } = session().user;
    // With the patient's own id as the initial one, this counts as a restored session. It takes
    // over the node only because the earlier claim is still stored.
    const restart = () => renderAccessor(() => useOneDevice(id));
    const restarted = restart();
    // The claim is deleted after the registration, so the node can be read once it is gone.
    await waitFor(() => expect(storage.getString('@deviceClaim')).toBeUndefined());
    expect(await service.realtime.get(node())).toBe(await getCustomUniqueId());
    restarted.unmount();

    // A device claims the patient once. If another device signs in later, it takes over.
    await service.realtime.set(node(), 'the next device');
    restart();
    await waitFor(() => expect(store.getState().auth.user).toBeNull());
  });
});

describe('the reminder to allow notifications', () => {
  const HOUR = 3_600_000;
  const wasReminded = () => store.getState().halvioPlusModal.isNotificationsReminderModalDisplayed;

  test.each<[number, PermissionStatus, boolean]>([
    [23, 'denied', false],
    [25, 'granted', false],
    [25, 'blocked', true],
  ])('%i hours after the sign-up, with notifications %s: %s', async (hours, status, isDue) => {
    jest.mocked(checkPermission).mockResolvedValue(status);
    // The cases share one store, and a flag left at true by one would silence the next.
    store.dispatch({ type: 'set-notifications-reminder-modal', payload: false });
    // 23 hours are 82,800,000 ms, short of the 86,400,000 ms wait, and 25 hours are 90,000,000 ms,
    // past it.
    store.dispatch({ type: 'update-user-info', payload: { created_at: Date.now() - hours * HOUR } });
    const remind = jest.fn();
    const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
    // The second start proves that the stored flag, not the mounted hook, prevents another
    // reminder.
    for (let start = 0; start < 2; start += 1) {
      const { unmount } = renderHook(() => useNotificationsReminder(remind), { wrapper });
      // Lets the permission promise settle before the unmount, which would otherwise cancel the
      // reminder.
      await act(async () => {});
      unmount();
    }
    expect(remind).toHaveBeenCalledTimes(isDue ? 1 : 0);
    expect(wasReminded()).toBe(isDue);
  });
});

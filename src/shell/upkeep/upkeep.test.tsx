import { act, renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { store } from '@/foundation/store';
import { checkPermission, type PermissionStatus } from '@/platform/permissions';
import { http } from '@/server/client';
import { signedInService } from '@/server/testing';
import { refreshToken } from './refresh-token';
import { useNotificationsReminder } from './use-notifications-reminder';

jest.mock('@/platform/permissions', () => ({ checkPermission: jest.fn() }));

const service = signedInService();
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
    expect(session()).toBe(before);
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
    store.dispatch({ type: 'set-notifications-reminder-modal', payload: false });
    store.dispatch({ type: 'update-user-info', payload: { created_at: Date.now() - hours * HOUR } });
    const remind = jest.fn();
    const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
    for (let start = 0; start < 2; start += 1) {
      const { unmount } = renderHook(() => useNotificationsReminder(remind), { wrapper });
      await act(async () => {});
      unmount();
    }
    expect(remind).toHaveBeenCalledTimes(isDue ? 1 : 0);
    expect(wasReminded()).toBe(isDue);
  });
});

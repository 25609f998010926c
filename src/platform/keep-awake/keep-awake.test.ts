import { renderHook } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';
import { useKeepAwake } from '.';

/** The library's own part for Android: it sets the window's flag for the first tag alone. */
const mockPhone = { tags: new Set<string>(), hasWindow: true, staysOn: false };
jest.mock('expo-keep-awake', () => ({
  async activateKeepAwakeAsync(tag: string) {
    if (!mockPhone.hasWindow) throw new Error('no activity');
    if (!mockPhone.tags.size) mockPhone.staysOn = true;
    mockPhone.tags.add(tag);
  },
  async deactivateKeepAwake(tag: string) {
    if (!mockPhone.hasWindow) throw new Error('no activity');
    if (mockPhone.tags.size === 1 && mockPhone.tags.has(tag)) mockPhone.staysOn = false;
    mockPhone.tags.delete(tag);
  },
}));

const settle = () => new Promise((done) => setTimeout(done));

test('the display stays on in a window that was built anew during a call, and until the last part is gone', async () => {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) } as never;
  });
  const call = renderHook(useKeepAwake);
  await settle();
  expect(mockPhone.staysOn).toBe(true);

  Object.assign(mockPhone, { hasWindow: false, staysOn: false });
  call.unmount();
  const callAgain = renderHook(useKeepAwake);
  await settle();
  mockPhone.hasWindow = true;
  listeners.forEach((listener) => listener('active'));
  await settle();
  expect(mockPhone.staysOn).toBe(true);

  const bar = renderHook(useKeepAwake);
  callAgain.unmount();
  await settle();
  expect(mockPhone.staysOn).toBe(true);
  bar.unmount();
  await settle();
  expect([mockPhone.staysOn, mockPhone.tags.size]).toEqual([false, 0]);
});

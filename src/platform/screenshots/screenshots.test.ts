import { AppState, type AppStateStatus } from 'react-native';
import { preventScreenshots } from './screenshots.native';

/** The library asks the phone for each new key, and lets go with the last one. Without a window it fails. */
const mockKeys = new Set<string>();
let mockWindow: { isHidden: boolean } | undefined;
jest.mock('expo-screen-capture', () => ({
  async preventScreenCaptureAsync(key: string) {
    if (mockKeys.has(key)) return;
    if (!mockWindow) throw new Error('no window');
    mockKeys.add(key);
    mockWindow.isHidden = true;
  },
  async allowScreenCaptureAsync(key: string) {
    mockKeys.delete(key);
    if (!mockKeys.size && mockWindow) mockWindow.isHidden = false;
  },
}));

test('a call stays hidden in a window that comes after its start, and only for as long as it lasts', () => {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) } as never;
  });
  const open = () => {
    mockWindow = { isHidden: false };
    listeners.forEach((listener) => listener('active'));
    return mockWindow.isHidden;
  };
  const allow = preventScreenshots();
  expect([open(), open()]).toEqual([true, true]);
  allow();
  expect([mockWindow?.isHidden, open()]).toEqual([false, false]);
});

import { reloadAppAsync } from 'expo';
import { getItem, setItem } from 'expo-secure-store';
import { Platform } from 'react-native';
import { protect } from './protect.native';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn(async () => {}) }));
jest.mock('expo-secure-store', () => ({ getItem: jest.fn(), setItem: jest.fn() }));

test('one key is made, held by the device and used for every store', () => {
  let held: string | null = null;
  jest.mocked(getItem).mockImplementation(() => held);
  jest.mocked(setItem).mockImplementation((_name, value) => void (held = value));
  const first = protect('a');
  expect(first).toMatchObject({
    encryptionType: 'AES-256',
    encryptionKey: expect.stringMatching(/^\w{32}$/),
  });
  expect(protect('a')).toEqual(first);
  expect(protect('b')?.encryptionKey).toBe(first?.encryptionKey);

  // The files of a lost key are never opened with a new one.
  held = null;
  expect(protect('a')?.id).not.toBe(first?.id);
});

test('a device that refuses the key isn’t given a new one', () => {
  jest.mocked(setItem).mockClear();
  jest.mocked(getItem).mockImplementation(() => {
    throw new Error('locked');
  });
  expect(protect('a')).toBeUndefined();
  expect(setItem).not.toHaveBeenCalled();
});

test('an iPhone’s app that a call has started before the first unlock starts anew after it, once', () => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.mocked(getItem).mockImplementation(() => {
    throw new Error('locked');
  });
  expect([protect('a'), protect('b')]).toEqual([undefined, undefined]);
  jest.advanceTimersByTime(60_000);
  expect(reloadAppAsync).not.toHaveBeenCalled();
  jest.mocked(getItem).mockReturnValue('name.key');
  jest.advanceTimersByTime(60_000);
  expect(reloadAppAsync).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

const mockPlatform = { OS: '' };
jest.mock('react-native-web/dist/exports/Platform', () => mockPlatform);
const mockReload = jest.fn(async () => {});
const mockGetItem = jest.fn<string | null, []>();
const mockSetItem = jest.fn();
jest.mock('expo', () => ({ reloadAppAsync: mockReload }));
jest.mock('@/platform/uuid', () => ({ newUuid: jest.requireActual('node:crypto').randomUUID }));
jest.mock('expo-secure-store', () => ({ getItem: mockGetItem, setItem: mockSetItem }));

/** Each start of the app reads the key anew. */
async function start(system = 'android') {
  mockPlatform.OS = system;
  let protect!: (typeof import('./protect.native'))['protect'];
  await jest.isolateModulesAsync(async () => {
    ({ protect } = await import('./protect.native'));
  });
  return protect;
}

const refuse = () => {
  throw new Error('locked');
};

test('one key is made, held by the device, used for every store and read once in each start', async () => {
  let held: string | null = null;
  mockGetItem.mockImplementation(() => held);
  mockSetItem.mockImplementation((_name, value) => void (held = value));
  const protect = await start();
  const first = protect('a');
  expect(first).toMatchObject({
    encryptionType: 'AES-256',
    encryptionKey: expect.stringMatching(/^\w{32}$/),
  });
  expect(protect('b')?.encryptionKey).toBe(first?.encryptionKey);

  mockGetItem.mockClear();
  const next = await start();
  expect([next('a'), next('b')?.encryptionKey]).toEqual([first, first?.encryptionKey]);
  expect(mockGetItem).toHaveBeenCalledTimes(1);

  // The files of a lost key are never opened with a new one.
  held = null;
  expect((await start())('a')?.id).not.toBe(first?.id);
});

test('a device that refuses the key isn’t given a new one, and is asked again', async () => {
  mockSetItem.mockClear();
  mockGetItem.mockImplementation(refuse);
  const protect = await start();
  expect(protect('a')).toBeUndefined();
  mockGetItem.mockReturnValue('name.key');
  expect(protect('a')).toMatchObject({ id: 'a-name' });
  expect(mockSetItem).not.toHaveBeenCalled();
});

test('an iPhone’s app that a call has started before the first unlock starts anew after it, once', async () => {
  const protect = await start('ios');
  jest.useFakeTimers();
  mockGetItem.mockImplementation(refuse);
  expect([protect('a'), protect('b')]).toEqual([undefined, undefined]);
  jest.advanceTimersByTime(60_000);
  expect(mockReload).not.toHaveBeenCalled();
  mockGetItem.mockReturnValue('name.key');
  jest.advanceTimersByTime(60_000);
  expect(mockReload).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

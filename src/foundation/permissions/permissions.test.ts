import { checkPermission, type PermissionStatus, requestPermission } from '@/platform/permissions';
import { getAndRequestMicPermission, getMicPermission, getStoragePermissions } from '.';

jest.mock('@/platform/permissions', () => ({ checkPermission: jest.fn(), requestPermission: jest.fn() }));

const check = jest.mocked(checkPermission);
const request = jest.mocked(requestPermission);

beforeEach(() => jest.resetAllMocks());

test.each<[PermissionStatus, PermissionStatus | undefined, boolean]>([
  ['granted', undefined, true],
  ['denied', 'granted', true],
  ['denied', 'blocked', false],
  ['blocked', undefined, false],
  ['limited', undefined, false],
  ['unavailable', undefined, false],
])('a microphone that is %s and, when asked for, %s: %s', async (found, answered, expected) => {
  check.mockResolvedValue(found);
  request.mockResolvedValue(answered ?? 'granted');
  expect(await getAndRequestMicPermission()).toBe(expected);
  expect(request).toHaveBeenCalledTimes(answered ? 1 : 0);
});

test('only the missing half of storage is asked for', async () => {
  check.mockImplementation(async (kind) => (kind === 'readStorage' ? 'granted' : 'denied'));
  request.mockResolvedValue('granted');
  expect(await getStoragePermissions()).toBe(true);
  expect(request.mock.calls).toEqual([['writeStorage']]);
});

test('a device that fails to answer is a no', async () => {
  check.mockRejectedValue(new Error('no service'));
  expect(await getMicPermission()).toBe(false);
});

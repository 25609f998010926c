import { olderStore } from './older-store.native';

let mockLasts = true;
jest.mock('../storage', () => ({ storesLast: () => mockLasts }));
jest.mock('@react-native-async-storage/async-storage', () => ({ getAllKeys: async () => ['@privateKey'] }));

test('values are only given away while their copies last', async () => {
  expect(await olderStore!.getAllKeys()).toEqual(['@privateKey']);
  mockLasts = false;
  await expect(olderStore!.getAllKeys()).rejects.toThrow();
});

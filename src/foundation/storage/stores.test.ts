import { clientStorage, storage } from '.';

const { setItem } = Storage.prototype;
const refuseWhile = (isFull: (held: string) => boolean) =>
  jest.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, key, value) {
    if (isFull(JSON.stringify({ ...this }))) throw new Error('quota exceeded');
    setItem.call(this, key, value);
  });

afterEach(() => jest.restoreAllMocks());

test('a full browser gives up cached replies before a value of the patient', async () => {
  await clientStorage.setItem('cache', 'replies');
  refuseWhile((held) => held.includes('replies'));
  storage.set('@lang', 'en');
  expect(localStorage.getItem('halvio\\@lang')).toBe('en');
  expect(await clientStorage.getItem('cache')).toBeUndefined();
});

test('a value that finds no room lasts as long as the app runs', () => {
  storage.set('@lang', 'ar');
  const full = refuseWhile(() => true);
  storage.set('@lang', 'en');
  storage.set('myUserId', 'p1');
  expect([storage.getString('@lang'), storage.getString('myUserId')]).toEqual(['en', 'p1']);
  expect(storage.getAllKeys().toSorted()).toEqual(['@lang', 'myUserId']);
  storage.delete('myUserId');
  expect(storage.getString('myUserId')).toBeUndefined();

  full.mockRestore();
  storage.set('@lang', 'en');
  expect(localStorage.getItem('halvio\\@lang')).toBe('en');
});

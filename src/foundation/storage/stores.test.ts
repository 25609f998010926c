import { clientStorage, storage } from '.';

test('a full browser gives up cached replies before a value of the patient', async () => {
  await clientStorage.setItem('cache', 'replies');
  const { setItem } = Storage.prototype;
  jest.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, key, value) {
    if (JSON.stringify({ ...this }).includes('replies')) throw new Error('quota exceeded');
    setItem.call(this, key, value);
  });
  storage.set('@lang', 'en');
  expect(storage.getString('@lang')).toBe('en');
  expect(await clientStorage.getItem('cache')).toBeUndefined();
});

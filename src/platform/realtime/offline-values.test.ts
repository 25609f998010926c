import { createOfflineValues } from './offline-values';

const text = new Map<string, string>();
const store = {
  getString: (key: string) => text.get(key),
  set: (key: string, value: string) => void text.set(key, value),
  delete: (key: string) => void text.delete(key),
};

function start() {
  const values = createOfflineValues(() => store);
  values.enable();
  return values;
}

beforeEach(() => {
  text.clear();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('the latest values are there at the next start, for the same patient only', () => {
  const query = { path: 'messages/a', limitToLast: 1 };
  const before = start();
  before.keepFor('noura');
  before.keep('wallet/noura', 10);
  before.keep('wallet/noura', null);
  before.keep(query, { m: 1 });
  jest.runAllTimers();

  const after = start();
  after.keepFor('noura');
  expect(after.read('wallet/noura')?.value).toBeNull();
  expect(after.read({ ...query })?.value).toEqual({ m: 1 });
  expect(after.read('messages/a')).toBeUndefined();
  after.keepFor('omar');
  expect(after.read(query)).toBeUndefined();
  expect(text.size).toBe(0);
});

test('a write drops the kept values of the node, of its parents and of its children', () => {
  const values = start();
  for (const path of ['chat/1', 'chat/1/seen', '/chat', 'chat/12']) values.keep(path, true);
  values.forget('chat/1');
  expect(['chat/1', 'chat/1/seen', '/chat', 'chat/12'].filter((path) => values.read(path))).toEqual([
    'chat/12',
  ]);
});

test('a damaged record or a full store costs only the kept values', () => {
  text.set('values', '{"values":');
  const values = createOfflineValues(() => ({
    ...store,
    set: () => {
      throw new Error('full');
    },
  }));
  values.enable();
  values.keep('a', 1);
  expect(() => jest.runAllTimers()).not.toThrow();
});

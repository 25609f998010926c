import { type OlderStore } from '@/platform/older-store';

const older = new Map<string, string>();
const unreadable = new Set<string>();
let clearing = () => Promise.resolve();

const mockOlderStore: OlderStore = {
  getAllKeys: async () => [...older.keys()],
  get: async (key) => {
    if (unreadable.has(key)) throw new Error('row too big');
    return older.get(key) ?? null;
  },
  clear: () => clearing().then(() => older.clear()),
};
jest.mock('@/platform/older-store', () => ({ olderStore: mockOlderStore }));

const root = (id?: string) =>
  JSON.stringify({ auth: JSON.stringify({ user: id ? { user: { id } } : null }) });

/** The storage module as the next start of the app loads it. */
function nextStart() {
  jest.resetModules();
  return jest.requireActual<typeof import('.')>('.');
}

beforeEach(() => {
  localStorage.clear();
  older.clear();
  unreadable.clear();
  clearing = () => Promise.resolve();
});

test('every value is brought over once, and the older store is emptied', async () => {
  older.set('@privateKey', 'private').set('persist:root', root('p1')).set('REACT_QUERY_OFFLINE_CACHE', '{}');
  const first = nextStart();
  expect(first.hasMigratedFromAsyncStorage).toBe(false);
  await first.migrateFromAsyncStorage();
  expect(first.storage.getString('@privateKey')).toBe('private');
  expect(await first.reduxStorage.getItem('persist:root')).toBe(root('p1'));
  expect(await first.clientStorage.getItem('REACT_QUERY_OFFLINE_CACHE')).toBe('{}');
  expect(older.size).toBe(0);

  first.storage.clearAll();
  expect(nextStart().hasMigratedFromAsyncStorage).toBe(true);
});

test('after a failed copy the next start takes what is missing and nothing twice', async () => {
  older.set('@lang', 'en').set('@privateKey', 'private').set('persist:root', root('p1'));
  unreadable.add('@privateKey').add('persist:root');
  const first = nextStart();
  await expect(first.migrateFromAsyncStorage()).rejects.toThrow('row too big');
  expect(older.size).toBe(3);
  // The app goes on: it uses up the language request and writes a root record without a patient.
  first.storage.delete('@lang');
  await first.reduxStorage.setItem('persist:root', root());

  unreadable.clear();
  const second = nextStart();
  expect(second.hasMigratedFromAsyncStorage).toBe(false);
  await second.migrateFromAsyncStorage();
  expect(second.storage.getString('@lang')).toBeUndefined();
  expect(second.storage.getString('@privateKey')).toBe('private');
  expect(await second.reduxStorage.getItem('persist:root')).toBe(root('p1'));
  expect(older.size).toBe(0);
});

test('nothing of one patient reaches the next', async () => {
  older.set('@privateKey', 'private').set('persist:root', root('p1'));
  const other = nextStart();
  await other.reduxStorage.setItem('persist:root', root('p2'));
  await other.migrateFromAsyncStorage();
  expect(other.storage.getString('@privateKey')).toBeUndefined();
  expect(await other.reduxStorage.getItem('persist:root')).toBe(root('p2'));
});

test('a sign-out ends the migration, even when the older store cannot be cleared at once', async () => {
  older.set('persist:root', root('p1'));
  clearing = () => Promise.reject(new Error('busy'));
  await nextStart().clearOlderStore();
  expect(older.size).toBe(1);
  clearing = () => Promise.resolve();
  const next = nextStart();
  await next.migrateFromAsyncStorage();
  expect(await next.reduxStorage.getItem('persist:root')).toBeUndefined();
  expect(older.size).toBe(0);
});

/** The key-value storage. The app uses it through an interface for native objects. */
module.exports = ({ version, kept }) => {
  const stores = new Map();
  function open({ id }) {
    if (!stores.has(id)) stores.set(id, new Map(kept.stores?.[id]));
    const values = stores.get(id);
    const listeners = new Set();
    const tell = (key) => listeners.forEach((listener) => listener(key));
    const read = (type) => (key) => (typeof values.get(key) === type ? values.get(key) : undefined);
    return {
      id,
      get length() {
        return values.size;
      },
      set(key, value) {
        if (!key) throw new Error('A stored value needs a key.');
        values.set(key, value);
        tell(key);
      },
      getString: read('string'),
      getNumber: read('number'),
      getBoolean: read('boolean'),
      getBuffer: read('object'),
      contains: (key) => values.has(key),
      getAllKeys: () => [...values.keys()],
      remove(key) {
        const had = values.delete(key);
        tell(key);
        return had;
      },
      clearAll() {
        const keys = [...values.keys()];
        values.clear();
        keys.forEach(tell);
      },
      recrypt() {},
      encrypt() {},
      decrypt() {},
      trim() {},
      // Nobody else writes here.
      checkContentChanged() {},
      addOnValueChangedListener(listener) {
        listeners.add(listener);
        return { remove: () => listeners.delete(listener) };
      },
    };
  }
  const makers = {
    MMKVFactory: () => ({
      defaultMMKVInstanceId: 'mmkv.default',
      initializeMMKV() {},
      createMMKV: open,
      deleteMMKV: (id) => stores.delete(id),
      existsMMKV: (id) => stores.has(id),
    }),
    MMKVPlatformContext: () => ({ getBaseDirectory: () => '/data', getAppGroupDirectory: () => undefined }),
  };
  const nitro = {
    version,
    buildType: 'release',
    createHybridObject: (name) => makers[name](),
    hasHybridObject: (name) => name in makers,
    isHybridObject: () => true,
    getAllHybridObjectNames: () => Object.keys(makers),
    box: (value) => ({ unbox: () => value }),
  };
  return {
    keep: () => Object.fromEntries([...stores].map(([id, values]) => [id, [...values]])),
    NitroModules: {
      install() {
        globalThis.NitroModulesProxy = nitro;
        globalThis.__nitroJsiCache = {};
        globalThis.__nitroDispatcher = {};
      },
    },
  };
};

/** Expo's native modules and views. Each has what its Kotlin or Swift source declares. */
module.exports = ({
  machine,
  enter,
  definitions,
  platform,
  config,
  kept,
  pushToken,
  note,
  layout,
  questions,
}) => {
  class EventEmitter {
    #listeners = new Map();
    addListener(event, listener) {
      if (!this.#listeners.has(event)) this.#listeners.set(event, new Set());
      this.#listeners.get(event).add(listener);
      return { remove: () => this.removeListener(event, listener) };
    }
    removeListener(event, listener) {
      this.#listeners.get(event)?.delete(listener);
    }
    removeAllListeners(event) {
      this.#listeners.delete(event);
    }
    emit(event, ...about) {
      // A listener may remove itself.
      Array.from(this.#listeners.get(event) ?? []).forEach((listener) =>
        enter(() => listener.apply(this, about)),
      );
    }
    listenerCount(event) {
      return this.#listeners.get(event)?.size ?? 0;
    }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {
    release() {}
  }
  class SharedRef extends SharedObject {}

  class NativeResponse extends SharedObject {
    get _rawHeaders() {
      return this.reply.headers;
    }
    get status() {
      return this.reply.status;
    }
    get statusText() {
      return this.reply.statusText;
    }
    get url() {
      return this.reply.url;
    }
    get redirected() {
      return false;
    }
    get bodyUsed() {
      return false;
    }
    async startStreaming() {
      return new Uint8Array(machine.bytesOf(this.reply.base64, 'base64'));
    }
    cancelStreaming() {}
    async arrayBuffer() {
      return (await this.startStreaming()).buffer;
    }
    async text() {
      return this.reply.text;
    }
  }
  class NativeRequest extends SharedObject {
    constructor(response) {
      super();
      this.response = response;
    }
    start(url, { method = 'GET', headers = [] }, bytes) {
      return new Promise((done, failed) => {
        this.cancel = machine.request(
          { method, url, headers, body: bytes ? { bytes } : undefined },
          (failure, reply) => {
            this.response.reply = reply;
            if (failure) failed(new Error(failure));
            else done(this.response);
          },
        );
      });
    }
  }

  const secure = new Map(kept.secure);
  const files = require('./files')({ machine, kept, SharedObject });
  const known = {
    ExponentConstants: {
      manifest: platform === 'android' ? JSON.stringify(config) : config,
      executionEnvironment: 'bare',
      statusBarHeight: 24,
      sessionId: 'session',
      systemFonts: [],
      platform: { [platform]: {} },
    },
    ExpoSecureStore: {
      getValueWithKeySync: (key) => secure.get(key) ?? null,
      setValueWithKeySync: (value, key) => void secure.set(key, value),
      getValueWithKeyAsync: async (key) => secure.get(key) ?? null,
      setValueWithKeyAsync: async (value, key) => void secure.set(key, value),
      deleteValueWithKeyAsync: async (key) => void secure.delete(key),
    },
    ExpoCrypto: {
      getRandomValues: (array) => void array.set(machine.random(array.length)),
      getRandomBytes: (count) => new Uint8Array(machine.random(count)),
      randomUUID: machine.uuid,
    },
    ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: async (name, file) => layout.addFont(name, file) },
    ExpoAsset: { downloadAsync: async (url) => url },
    ExpoFetchModule: { NativeRequest, NativeResponse },
    FileSystem: files.FileSystem,
    ExpoPushTokenManager: { getDevicePushTokenAsync: async () => pushToken },
    ExpoScreenOrientation: { getOrientationAsync: async () => 1 },
    ExpoTaskManager: { EVENT_NAME: 'TaskManager.executeTask' },
    ExpoDevice: {
      isDevice: true,
      brand: 'x',
      modelName: 'Phone',
      osVersion: '15',
      deviceType: 1,
      hasPlatformFeatureAsync: async () => true,
    },
    ExpoApplication: {
      applicationName: 'App',
      applicationId: 'app',
      nativeApplicationVersion: config.version,
    },
  };

  const answer = (module, name, kind) => {
    if (/Permissions(Async)?$/.test(name)) return () => questions.answerExpo(module, name);
    return /Async/.test(kind) ? async () => null : () => undefined;
  };
  const answers = (module, members) =>
    Object.fromEntries(
      Object.entries(members).map(([name, kind]) => [
        name,
        /Function/.test(kind) ? answer(module, name, kind) : undefined,
      ]),
    );

  function build(name) {
    const declared = definitions.expo[name];
    if (!declared) return undefined;
    const module = Object.assign(new NativeModule(), answers(name, declared.members));
    module.__expo_module_name__ = name;
    module.ViewPrototypes = {};
    for (const view of declared.views) {
      module.ViewPrototypes[view.name ? `${name}_${view.name}` : name] = answers(name, view.members);
      // In the source, functions of a module may come after its view.
      for (const [member, work] of Object.entries(answers(name, view.members))) module[member] ??= work;
    }
    for (const [className, { members }] of Object.entries(declared.classes)) {
      const Class = class extends SharedObject {};
      for (const [member, kind] of Object.entries(members)) {
        const owner = kind.startsWith('Static') ? Class : Class.prototype;
        if (/Function/.test(kind)) owner[member] = answer(name, member, kind);
      }
      module[className] = Class;
    }
    return Object.assign(module, known[name]);
  }

  const built = new Map();
  function find(name) {
    if (typeof name !== 'string') return undefined;
    if (!built.has(name)) {
      built.set(name, build(name));
      if (!built.get(name)) note('debug', [`no Expo module ${name}`]);
    }
    return built.get(name);
  }

  globalThis.expo = {
    EventEmitter,
    NativeModule,
    SharedObject,
    SharedRef,
    modules: new Proxy({}, { get: (_, name) => find(name), has: (_, name) => name in definitions.expo }),
    uuidv4: machine.uuid,
    expoModulesCoreVersion: { version: '1.0.0', major: 1, minor: 0, patch: 0 },
    cacheDir: 'file:///cache/',
    documentsDir: 'file:///documents/',
    getViewConfig(moduleName, viewName) {
      const views = definitions.expo[moduleName]?.views ?? [];
      const view = views.find(({ name }) => !viewName || name === viewName) ?? views[0];
      if (!view) return null;
      return {
        validAttributes: Object.fromEntries(view.props.map((prop) => [prop, true])),
        directEventTypes: Object.fromEntries(
          view.events.map((event) => [event.replace(/^on/, 'top'), { registrationName: event }]),
        ),
      };
    },
    installOnUIRuntime() {},
  };

  return {
    find,
    keep: () => ({ secure: [...secure], files: files.keep() }),
  };
};

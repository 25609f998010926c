/** Each engine has its own arrays and objects, so copies are made with those of the target. */
const makersOf = (run) =>
  run(`({
    global: globalThis,
    object: () => ({}),
    array: () => [],
    map: (entries) => new Map(entries),
    set: (values) => new Set(values),
    buffer: (bytes) => new Uint8Array(bytes).buffer,
  })`);

/** Gives each target a single copy, so that a shared value is always the same object. */
function once(make) {
  const made = new Map();
  return (target) => {
    if (!made.has(target)) made.set(target, make(target));
    return made.get(target);
  };
}

/**
 * The second engine of a phone, which runs the animations. Values are copied into it, and `read` gives them
 * in the engine that asks. A function that isn't made for animations can't be called there, and an error
 * there ends the app.
 */
exports.createAnimations = ({ runThere, machine, fail, layout }) => {
  const there = makersOf(runThere);
  const held = new WeakMap();
  let here;
  let enterApp;
  let tellViews;

  function wrap(realm, read) {
    const reference = realm.object();
    reference.__serializableRef = true;
    held.set(reference, { read });
    return reference;
  }
  function unwrap(value) {
    const found = value && ['object', 'function'].includes(typeof value) && held.get(value);
    if (found) return found;
    if (value === undefined) return { read: () => undefined };
    throw new Error('An animation got a value that was not prepared for it.');
  }
  const fieldsOf = (object) =>
    Object.keys(object)
      .filter((name) => name !== '__serializableRef')
      .map((name) => [name, unwrap(object[name])]);
  function build(target, fields) {
    const object = target.object();
    for (const [name, value] of fields) object[name] = value.read(target);
    return object;
  }

  /** Finds calls that would end the app at a swipe that isn't tried here. Libraries use them for errors. */
  function checkCalls({ __closure: given, __initData: { code = '' } = {} }) {
    const title = /function (\w+)/.exec(code)?.[1];
    if (/(^|_)reactNative\w*_/.test(title)) return;
    const body = code.slice(code.indexOf('this.__closure') + 14);
    for (const name in given) {
      const isPlain = given[name] && held.get(given[name])?.isPlain;
      if (isPlain && new RegExp(`(^|[^.\\w$])${name.replaceAll('$', '\\$')}\\(`).test(body)) {
        fail(`${name} is called in an animation and isn't made for one, in ${title}`);
      }
    }
  }

  function wrappersOf(realm) {
    const scalar = (value) => wrap(realm, () => value);
    const array = (values) => {
      const items = [...values].map(unwrap);
      return wrap(realm, (target) => {
        const copy = target.array();
        for (const item of items) copy.push(item.read(target));
        return copy;
      });
    };
    const object = (given, isKept) => {
      const fields = fieldsOf(given);
      const make = (target) => build(target, fields);
      return wrap(realm, isKept ? once(make) : make);
    };
    const unpacked = (kind) => (given) => {
      const fields = fieldsOf(given);
      return wrap(
        realm,
        once((target) => {
          const copy = build(target, fields);
          if (target === there && kind === 'Worklet') checkCalls(copy);
          return target.global.__valueUnpacker(copy, kind);
        }),
      );
    };
    const remote = (work) => {
      const bare = once((target) => {
        const copy = target.global.__remoteFunctionUnpacker(work.name);
        held.set(copy, own);
        return copy;
      });
      const reference = wrap(realm, (target) => (target === realm ? work : bare(target)));
      const own = Object.assign(held.get(reference), { isPlain: true });
      return reference;
    };
    const worklet = unpacked('Worklet');
    const any = (value, isKept) => {
      if (held.has(value)) return value;
      if (typeof value === 'function') return remote(value);
      if (value === null || typeof value !== 'object') return scalar(value);
      if (value.__workletHash !== undefined) return worklet(value);
      if (Array.isArray(value)) return array(value);
      if (Object.prototype.toString.call(value) === '[object ArrayBuffer]') {
        const bytes = new Uint8Array(value).slice();
        return wrap(realm, (target) => target.buffer(bytes));
      }
      return object(value, isKept);
    };
    return { any, array, object, remote, scalar, worklet };
  }

  function guard(work) {
    try {
      return work();
    } catch (error) {
      return enterApp(() => {
        throw error;
      });
    }
  }
  const run = (reference) => unwrap(reference).read(there)();
  const runLater = (reference) => void machine.setTimeout(() => guard(() => run(reference)));
  const runNow = (reference) => unwrap(run(reference)).read(here);
  const runAllLater = (works, given) =>
    void machine.setTimeout(() => {
      const each = unwrap(given).read(there);
      unwrap(works)
        .read(there)
        .forEach((work, index) => guard(() => work(...each[index])));
    });
  const callApp = (work, given) =>
    void machine.setTimeout(() =>
      enterApp(() => unwrap(work).read(here)(...(given ? unwrap(given).read(here) : []))),
    );

  function setShared(reference, value) {
    const own = unwrap(reference);
    own.value = own.isFixed ? { read: () => value } : unwrap(value);
  }

  function proxyFor(realm) {
    const wrappers = wrappersOf(realm);
    const { scalar } = wrappers;
    return {
      createSerializable: wrappers.any,
      createSerializableString: scalar,
      createSerializableNumber: scalar,
      createSerializableBoolean: scalar,
      createSerializableBigInt: scalar,
      createSerializableHostObject: scalar,
      createSerializableUndefined: () => scalar(undefined),
      createSerializableNull: () => scalar(null),
      createSerializableObject: wrappers.object,
      createSerializableArray: wrappers.array,
      createSerializableWorklet: wrappers.worklet,
      createSerializableNonWorkletFunction: wrappers.remote,
      createSerializableArrayBuffer: wrappers.any,
      createSerializableError: (name, message) =>
        wrap(realm, (target) => Object.assign(new target.global.Error(message), { name })),
      createSerializableRegExp: (...given) => wrap(realm, (target) => new target.global.RegExp(...given)),
      createSerializableLEGACY: (fields, given) =>
        typeof given === 'function' ? wrappers.remote(given) : wrappers.any(fields),
      createSerializableTurboModuleLike: (fields) => wrappers.object(fields),
      createSerializableMap(keys, values) {
        const entries = [...keys].map((key, index) => [unwrap(key), unwrap(values[index])]);
        return wrap(realm, (target) => {
          const copy = target.array();
          for (const entry of entries) copy.push(entry.map((part) => part.read(target)));
          return target.map(copy);
        });
      },
      createSerializableSet(values) {
        const items = [...values].map(unwrap);
        return wrap(realm, (target) => target.set(items.map((item) => item.read(target))));
      },
      createCustomSerializable: (data, type) =>
        wrap(realm, (target) => target.global.__customSerializableUnpacker(unwrap(data).read(target), type)),
      registerCustomSerializable(determine, pack, unpack, type) {
        const fields = Object.entries({ determine, pack, unpack }).map(([name, work]) => [
          name,
          unwrap(work),
        ]);
        there.global.__customSerializationRegistry[type] = build(there, fields);
      },
      createShareable(hostId, initial, isNow, decorateHost, decorateGuest) {
        const [start, host, guest] = [initial, decorateHost, decorateGuest].map(unwrap);
        const own = {};
        own.read = once((target) => {
          if (target === there)
            return there.global.__shareableHostUnpacker(start.read(target), host.read(target));
          const copy = target.object();
          held.set(copy, own);
          return target.global.__shareableGuestUnpacker(hostId, copy, guest.read(target));
        });
        if (isNow) own.read(there);
        const reference = realm.object();
        held.set(reference, own);
        return reference;
      },
      createSynchronizable(initial, isFixed) {
        const own = { value: isFixed ? { read: () => initial } : unwrap(initial), isFixed };
        own.read = (target) => {
          const copy = target.object();
          held.set(copy, own);
          return target.global.__synchronizableUnpacker(copy, isFixed);
        };
        const reference = realm.object();
        held.set(reference, own);
        return reference;
      },
      synchronizableGetDirty: (reference) => unwrap(reference).value.read(realm),
      synchronizableGetBlocking: (reference) => unwrap(reference).value.read(realm),
      synchronizableSetBlocking: setShared,
      synchronizableSetDirty: setShared,
      synchronizableLock() {},
      synchronizableUnlock() {},
      // Functions in the library that restore functions and shared values in the other engine, each with two facts.
      loadUnpackersWithCode: (...given) =>
        given.filter((_, index) => index % 3 === 0).forEach((code) => runThere(code)()),
      scheduleOnUI: runAllLater,
      scheduleOnRN: callApp,
      handlePromise: (settle, value) =>
        void machine.setTimeout(() => enterApp(() => unwrap(settle).read(here)(unwrap(value).read(here)))),
      runOnUISync: runNow,
      scheduleOnRuntimeWithId: (_id, reference) => runLater(reference),
      runOnRuntimeSyncWithId: (_id, reference) => runNow(reference),
      createWorkletRuntime: () => ({}),
      reportFatalErrorOnJS: (message) => guard(() => { throw new Error(message); }), // prettier-ignore
      getStaticFeatureFlag: () => false,
      setDynamicFeatureFlag() {},
      getUIRuntimeHolder: () => ({}),
      getUISchedulerHolder: () => ({}),
    };
  }

  function prepareThere() {
    const { array, object, scalar, worklet } = wrappersOf(there);
    Object.assign(there.global, {
      global: there.global,
      __RUNTIME_KIND: 2,
      _WORKLET: true,
      _LABEL: 'UI',
      __DEV__: false,
      _log: (value) => machine.note('animation', [value]),
      _toString: String,
      performance: { now: machine.now },
      HermesInternal: { enqueueJob: (work) => queueMicrotask(() => guard(work)) },
      __drainMicrotasks() {},
      _getAnimationTimestamp: machine.now,
      __nativeRequestAnimationFrame: (work) => machine.setTimeout(() => guard(() => work(machine.now())), 16),
      _createSerializableHostObject: scalar,
      _createSerializableString: scalar,
      _createSerializableNumber: scalar,
      _createSerializableBoolean: scalar,
      _createSerializableBigInt: scalar,
      _createSerializableUndefined: () => scalar(undefined),
      _createSerializableNull: () => scalar(null),
      _createSerializableArray: array,
      _createSerializableObject: object,
      _createSerializableWorklet: worklet,
      _createSerializableSynchronizable: (value) => value,
      __workletsModuleProxy: proxyFor(there),
      _updateProps(updates) {
        // The list is emptied as soon as this is done.
        const changes = Array.from(updates, ({ shadowNodeWrapper: { tag }, updates: looks }) => [
          tag,
          { ...looks },
        ]);
        machine.setTimeout(() => enterApp(() => changes.forEach(([tag, looks]) => tellViews(tag, looks))));
      },
      _maybeFlushUIUpdatesQueue() {},
      _dispatchCommand() {},
      _measure({ tag }) {
        const [frame, place] = [layout.frameOf(tag), layout.placeOf(tag)];
        return frame && place ? { ...frame, pageX: place.x, pageY: place.y } : null;
      },
      _setGestureState() {},
      _obtainProp: () => '',
      _notifyAboutProgress() {},
      _notifyAboutEnd() {},
    });
  }

  const handlers = new Map();
  let last = 0;
  return {
    /** Hears of each look that an animation gives to a view. */
    onUpdate: (tell) => void (tellViews = tell),
    /** Reports what happens to a view to the animations that listen. */
    tell(tag, name, about) {
      for (const { handler, event, view } of handlers.values()) {
        if (event !== name || (view !== -1 && view !== tag)) continue;
        guard(() => handler.read(there)(machine.now(), about));
      }
    },
    install(global, enter) {
      enterApp = enter;
      here = makersOf((code) => global.eval(code));
      global.__workletsModuleProxy = proxyFor(here);
      prepareThere();
      return true;
    },
    installViews(global) {
      const silent = () => undefined;
      const own = {
        registerEventHandler: (handler, event, view) => {
          handlers.set(++last, { handler: unwrap(handler), event, view });
          return last;
        },
        unregisterEventHandler: (id) => handlers.delete(id),
        registerSensor: () => -1,
        getStaticFeatureFlag: () => false,
        subscribeForKeyboardEvents: () => ++last,
        getSettledUpdates: () => [],
      };
      global.__reanimatedModuleProxy = new Proxy(own, { get: (_, name) => own[name] ?? silent });
      return true;
    },
  };
};

/** Builds the native side, inside the engine in which the app runs afterwards. */
module.exports = (given) => {
  const { machine, definitions, lacking, kept, animations, fail } = given;
  const enter = (work) => {
    try {
      return work();
    } catch (error) {
      // The native side has called the app, so nobody else can catch this.
      return fail(error);
    }
  };
  const later = (work, delay = 0) => machine.setTimeout(() => enter(work), delay);
  const note = machine.note;
  const callable = new Map();
  globalThis.RN$registerCallableModule = (name, get) => callable.set(name, get);
  const emit = (event, about) => enter(() => callable.get('RCTDeviceEventEmitter')().emit(event, about));

  const parts = { ...given, enter, later, note, emit, screen: { width: 390, height: 844 } };
  parts.insets = { top: 47, bottom: 34, left: 0, right: 0 };
  require('./engine')({ ...parts, lacking });
  const views = require('./views')({ ...parts, viewTypes: definitions.viewTypes });
  const facts = require('./facts')({ ...parts, dom: views.dom });
  const storage = require('./storage')({ version: given.versions.nitro, kept });
  const expo = require('./expo')(parts);
  const fingers = require('./fingers')({ ...parts, views });
  const known = {
    ...facts.modules,
    ...require('./network')(parts),
    NitroModules: storage.NitroModules,
    RNGestureHandlerModule: fingers.RNGestureHandlerModule,
    WorkletsModule: { installTurboModule: () => animations.install(globalThis, enter) },
    ReanimatedModule: { installTurboModule: () => animations.installViews(globalThis) },
  };
  require('./modules')({ definitions, known, note });

  /** The navigation that the app's own screens use. Parts that are drawn outside all screens have none. */
  function navigation() {
    for (const { instance } of views.all()) {
      for (let fiber = instance; fiber; fiber = fiber.return) {
        const value = fiber.memoizedProps?.value;
        if (value?.getCurrentRoute && value.navigate) return value;
      }
    }
    return undefined;
  }
  return {
    ...views,
    moveAll: fingers.moveAll,
    press: fingers.press,
    push: expo.push,
    start: () =>
      enter(() =>
        globalThis.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }, 1),
      ),
    open: (name, params) => enter(() => navigation().navigate(name, params && JSON.parse(params))),
    leave: () => enter(() => navigation().dispatch({ type: 'POP_TO_TOP' })),
    route: () => navigation()?.getCurrentRoute()?.name,
    /** What remains when the app ends. */
    keep: () => ({ stores: storage.keep(), secure: expo.keep(), older: facts.keep() }),
  };
};

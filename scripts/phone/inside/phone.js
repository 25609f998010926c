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

  const parts = { ...given, enter, later, note, emit };
  require('./engine')({ ...parts, lacking });
  const views = require('./views')({ ...parts, viewTypes: definitions.viewTypes });
  animations.onUpdate(views.animate);
  const animated = require('./animated')({ later, emit, views });
  const scrolling = require('./scrolling')({ ...parts, views, animated });
  const storage = require('./storage')({ version: given.versions.nitro, kept });
  const window = require('./window')({ ...parts, views });
  const questions = require('./questions')({ ...parts, window });
  const facts = require('./facts')({ ...parts, window, dom: views.dom });
  const expo = require('./expo')({ ...parts, questions });
  const calls = require('./calls')({ ...parts, window });
  const pushes = require('./pushes')({ ...parts, window, calls, findExpo: expo.find });
  const presented = require('./presented')({ ...parts, views });
  const fingers = require('./fingers')({ ...parts, views, scrolling });
  const keyboard = require('./keyboard')({ ...parts, views, scrolling });
  const known = {
    ...facts.modules,
    ...animated.modules,
    ...questions.modules,
    ...calls.modules,
    ...presented.modules,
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
    keyboard,
    moveAll: fingers.moveAll,
    middleOf: fingers.middleOf,
    hasButton: fingers.hasButton,
    isInReach: fingers.isInReach,
    reveal: scrolling.reveal,
    scrollTo: scrolling.drag,
    tapAt: fingers.tapAt,
    buttonAt: fingers.buttonAt,
    calls,
    joined: facts.joined,
    showCaller: facts.showCaller,
    pushes,
    presented,
    start: window.open,
    leaveApp: () => window.setState('background'),
    comeToFront: window.comeToFront,
    allow: questions.allow,
    isAsking: questions.isAsking,
    unanswered: questions.unanswered,
    renewWindow() {
      questions.forget();
      window.renew();
    },
    open: (name, params) => enter(() => navigation().navigate(name, params && JSON.parse(params))),
    leave: () => enter(() => navigation().dispatch({ type: 'POP_TO_TOP' })),
    route: () => navigation()?.getCurrentRoute()?.name,
    /** What remains when the app ends. */
    keep: () => ({ stores: storage.keep(), ...expo.keep(), older: facts.keep() }),
  };
};

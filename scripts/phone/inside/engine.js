/** What the phones' engine has besides the language itself. */
module.exports = ({ machine, lacking, enter, fail, ahead }) => {
  require('./lacking')(lacking);

  globalThis.TextEncoder = class TextEncoder {
    encode(text = '') {
      return new Uint8Array(machine.bytesOf(String(text)));
    }
  };
  globalThis.TextDecoder = class TextDecoder {
    decode(bytes = []) {
      return machine.decode(bytes);
    }
  };
  globalThis.atob = machine.atob;
  globalThis.btoa = machine.btoa;
  globalThis.HermesInternal = {
    hasPromise: () => true,
    useEngineQueue: () => true,
    getRuntimeProperties: () => ({ 'OSS Release Version': '1' }),
  };
  globalThis.console = Object.fromEntries(
    ['log', 'info', 'warn', 'error', 'debug', 'trace', 'assert', 'group', 'groupCollapsed', 'groupEnd'].map(
      (level) => [level, (...words) => machine.note(level, words)],
    ),
  );

  // Browsers can read dates like these, and phones can't: 01/02/2026, 2026/01/02, 2026-01-02 09:00 AM.
  const read = (text) => (/^\d+\/\d|\d [AP]M$/i.test(text) ? NaN : text);
  const { parse, now } = Date;
  Date.parse = (text) => parse(read(text));
  // For a start long after the last one.
  Date.now = () => now() + ahead;
  const given = (about) => {
    if (!about.length) return [Date.now()];
    return about.length === 1 && typeof about[0] === 'string' ? [read(about[0])] : about;
  };
  globalThis.Date = new Proxy(Date, {
    construct: (Native, about, target) => Reflect.construct(Native, given(about), target),
  });
  Date.prototype.constructor = Date;

  let last = 0;
  const timers = new Map();
  const timer =
    (repeats) =>
    (work, delay = 0, ...given) => {
      const id = ++last;
      const wait = () => timers.set(id, machine.setTimeout(run, Math.max(delay, repeats ? 1 : 0)));
      const run = () => {
        if (repeats) wait();
        else timers.delete(id);
        enter(() => work(...given));
      };
      wait();
      return id;
    };
  const clear = (id) => {
    machine.clearTimeout(timers.get(id));
    timers.delete(id);
  };
  Object.assign(globalThis, {
    setTimeout: timer(false),
    setInterval: timer(true),
    clearTimeout: clear,
    clearInterval: clear,
    requestAnimationFrame: (work) => globalThis.setTimeout(() => work(machine.now()), 16),
    cancelAnimationFrame: clear,
    nativePerformanceNow: machine.now,
    __DEV__: false,
    RN$Bridgeless: true,
    // Errors of screens also come here if the app has caught them. Only a text on the console is no failure.
    RN$handleException: (error, isFatal) => {
      if (isFatal || error.name !== 'console.error') fail(error);
      return true;
    },
  });
};

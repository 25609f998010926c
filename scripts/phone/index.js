/**
 * Tries the app as on a phone, but without one: the bundle for phones runs in engines like theirs, and only
 * the native side is imitated. Views have the places that phones give them, but native code doesn't run.
 */
const { readFileSync } = require('node:fs');
const { get } = require('node:http');
const { dirname, join } = require('node:path');
const vm = require('node:vm');
const { createAnimations } = require('./animations');
const { readDefinitions } = require('./definitions');
const { createLayout, loadEngine } = require('./layout');
const { createMachine } = require('./machine');
const { createReader } = require('./reader');

const root = join(__dirname, '../..');
const versionOf = (name) => require(join(root, 'node_modules', name, 'package.json')).version;

/** Loads files of the native side into an engine, whose lists and errors have other classes than Node's. */
function loaderFor(context) {
  const load = (file) => {
    const module = {};
    const source = readFileSync(file, 'utf8');
    const given = ['module', 'require'];
    const run = vm.compileFunction(source, given, { parsingContext: context, filename: file });
    run(module, (name) => load(`${join(dirname(file), name)}.js`));
    return module.exports;
  };
  return load;
}

const lacking = readFileSync(join(__dirname, 'lacking.txt'), 'utf8')
  .split('\n')
  .filter((line) => line && !line.startsWith('#'));

const wait = (time) => new Promise((done) => setTimeout(done, time));

/** On a phone a rejected promise that nobody catches doesn't end the app. */
process.on('unhandledRejection', () => {});

/** What the system draws over the edges of the app. */
const insetsOf = (platform, { height }) => {
  if (platform === 'android') return { top: 28, bottom: 48, left: 0, right: 0 };
  // The last iPhones with a button below the screen are this small.
  return height < 700
    ? { top: 20, bottom: 0, left: 0, right: 0 }
    : { top: 47, bottom: 34, left: 0, right: 0 };
};

/** Milliseconds between the touches of a double tap. */
const DOUBLE_TAP = 200;

const SCREENS = { android: { width: 360, height: 800 }, ios: { width: 390, height: 844 } };

/** Reads once what all phones use: the bundle and the layout engine. */
async function prepare(file) {
  const script = new vm.Script(readFileSync(file, 'utf8'), { filename: 'bundle.js' });
  return { script, yoga: await loadEngine() };
}

function startPhone({
  platform,
  prepared,
  config,
  settings = {},
  service,
  screen = SCREENS[platform],
  kept = {},
  asks = false,
  isClosed = false,
  ahead = 0,
  listen = () => {},
}) {
  const faults = [];
  const fail = (error) => void faults.push(typeof error === 'string' ? error : tellError(error));
  const machine = createMachine({ note: listen, service });
  const [context, animationContext] = [vm.createContext({}), vm.createContext({})];
  const load = loaderFor(context);
  const runThere = (code) => vm.runInContext(code, animationContext);
  loaderFor(animationContext)(join(__dirname, 'inside/lacking.js'))(lacking);
  const pushToken = kept.pushToken ?? machine.uuid();
  const insets = insetsOf(platform, screen);
  const layout = createLayout({
    yoga: prepared.yoga,
    root,
    isAndroid: platform === 'android',
    screen,
    insets,
  });
  const reader = createReader({ isAndroid: platform === 'android', layout });
  const phone = load(join(__dirname, 'inside/phone.js'))({
    platform,
    config: { ...config, extra: { settings: { ...config.extra.settings, ...settings } } },
    kept,
    lacking,
    machine,
    fail,
    pushToken,
    screen,
    insets,
    layout,
    reader,
    asks,
    isClosed,
    ahead,
    definitions: readDefinitions(root, platform),
    animations: createAnimations({ runThere, machine, fail, layout }),
    versions: { reactNative: versionOf('react-native'), nitro: versionOf('react-native-nitro-modules') },
  });

  let isRunning = false;
  function run() {
    isRunning = true;
    try {
      prepared.script.runInContext(context);
      // Android starts a closed app without a window.
      if (!isClosed || platform === 'ios') phone.start();
    } catch (error) {
      fail(error);
    }
  }
  const pushes = get(`${service}local/pushes?token=${pushToken}`, (reply) => {
    reply.setEncoding('utf8').on('data', (text) => {
      for (const [, message] of text.matchAll(/^data: (.*)$/gm)) {
        const push = JSON.parse(message);
        if (!isRunning && phone.pushes.wakes(push)) run();
        phone.pushes.receive(push);
      }
    });
    reply.on('error', () => {});
  }).on('error', () => {});
  if (!isClosed) run();

  const isSaid = (wanted) => (text) => (typeof wanted === 'string' ? text === wanted : wanted.test(text));
  /** Pages that aren't in view often hold the same words. */
  const find = (wanted, fits = () => true) => {
    const said = phone.all().filter((node) => phone.wordsOf(node).some(isSaid(wanted)));
    const found = said.filter(({ tag }) => !reader.passesOver(tag));
    return found.findLast(fits) ?? found.at(-1);
  };
  const words = () => {
    const seen = phone.inFront().filter(({ tag }) => !reader.passesOver(tag));
    return [...new Set(seen.flatMap(phone.wordsOf))].filter(Boolean);
  };

  async function until(check, orElse, limit = 15_000) {
    const end = performance.now() + limit;
    for (;;) {
      const result = check();
      if (result) return result;
      if (performance.now() > end) throw new Error(orElse());
      await wait(10);
    }
  }
  const see = (wanted, fits) =>
    until(
      () => find(wanted, fits),
      () => `"${wanted}" never showed on ${phone.route()}, but ${words().slice(0, 12).join(' · ')}`,
    );

  let heard = 0;
  /** Waits until the phone says something aloud, after what was heard the last time. */
  async function hear(words) {
    const news = () => reader.said.slice(heard);
    await until(
      () => news().some((text) => text.includes(words)),
      () => `the phone never said "${words}", but ${news().join(' · ') || 'nothing'}`,
    );
    heard = reader.said.length;
  }

  /** Waits until nothing changes on the screen any more, but not for ever. */
  async function rest() {
    await wait(30);
    await until(machine.isCalm, () => '', 1500).catch(() => {});
  }

  /** Scrolls to a button or a field, and waits until a finger can press it, since it may still slide in. */
  async function reach(wanted) {
    let node = await see(wanted, phone.hasButton);
    if (phone.isInReach(node)) return node;
    phone.reveal(node);
    // A list takes the first touch itself as long as it moves.
    await wait(50);
    await until(
      () => phone.isInReach((node = find(wanted, phone.hasButton) ?? node)),
      () => `a finger on "${wanted}" meets "${phone.buttonAt(phone.middleOf(node)) ?? 'nothing'}"`,
    );
    return node;
  }

  /** Waits after each tap, as a person would: the app takes a quick second tap for a part of the first. */
  async function press(wanted) {
    phone.tapAt(phone.middleOf(await reach(wanted)));
    await wait(300);
    await rest();
  }

  /** Taps twice on one spot, as the hasty do. The second touch meets `next`, which the first one has brought there. */
  async function pressTwice(wanted, next) {
    const at = phone.middleOf(await reach(wanted));
    const time = machine.now();
    phone.tapAt(at);
    await until(
      () => isSaid(next)(phone.buttonAt(at) ?? ''),
      () => `after "${wanted}" the same spot never had "${next}", but "${phone.buttonAt(at)}"`,
      3000,
    );
    // On a quick machine the next tap would otherwise seem to follow at once, and the app would take it for a third one.
    await wait(time + DOUBLE_TAP - machine.now());
    // A phone knows when a finger has touched it, however late it tells the app.
    phone.tapAt({ ...at, time: time + DOUBLE_TAP });
    await wait(300);
    await rest();
  }

  /** Where something stands on the screen. */
  const placeOf = async (wanted) => phone.placeOf(await see(wanted));

  return {
    faults,
    see,
    hear,
    placeOf,
    screen,
    insets,
    layout,
    reader,
    until,
    rest,
    async open(name, params) {
      phone.open(name, params && JSON.stringify(params));
      await rest();
    },
    /** Goes back to the first screen. */
    async leave() {
      phone.leave();
      await rest();
    },
    /** What remains when the app ends. */
    keep: () => ({ ...phone.keep(), pushToken }),
    /** The phone's own call screen. */
    caller: phone.calls.caller,
    async answerCall() {
      await until(phone.calls.caller, () => 'no call rang on the phone');
      phone.calls.answer();
    },
    joined: phone.joined,
    async showCaller(id) {
      phone.showCaller(id);
      await rest();
    },
    /** What the system has opened over the app, such as a document. */
    presented: phone.presented,
    leaveApp: phone.leaveApp,
    /** Taps the notice of a push that came while the app was behind others. */
    async tapNotice() {
      await until(phone.pushes.notices, () => 'the phone never showed a notice');
      phone.pushes.tapNotice();
      await rest();
    },
    async comeToFront() {
      phone.comeToFront();
      await rest();
    },
    press,
    pressTwice,
    async type(wanted, text) {
      phone.type(await reach(wanted), text);
      await rest();
    },
    shows: (viewName) => phone.all().some((node) => node.viewName === viewName),
    tags: () => new Set(phone.all().map(({ tag }) => tag)),
    moveAll: phone.moveAll,
    scrollTo: phone.scrollTo,
    allow: phone.allow,
    isAsking: phone.isAsking,
    unanswered: phone.unanswered,
    async renewWindow() {
      phone.renewWindow();
      await rest();
    },
    /** Taps on a field and waits for the keyboard. Gives where that begins. */
    async tapField(node) {
      phone.keyboard.raise(node);
      await wait(400);
      phone.keyboard.settle();
      await rest();
      return phone.keyboard.top;
    },
    async closeKeyboard() {
      phone.keyboard.lower();
      await rest();
    },
    stop() {
      pushes.destroy();
      machine.stop();
    },
  };
}

/** One line with the error and the function of the app in which it happened. */
function tellError(error) {
  const place = /^\s+at (?:async |new |Object\.)*([\w$.]+) \((?!<anonymous>\)|.*[\\/]phone[\\/])/m.exec(
    error?.stack,
  )?.[1];
  return `${error?.message ?? error}${place ? `, in ${place}` : ''}`.replace(/\s+/g, ' ');
}

module.exports = { prepare, startPhone, root };

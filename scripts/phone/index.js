/**
 * Tries the app as on a phone, but without one: the bundle for phones runs in engines like theirs, and only
 * the native side is imitated. This doesn't show looks, layout and what native code does.
 */
const { readFileSync } = require('node:fs');
const { get } = require('node:http');
const { dirname, join } = require('node:path');
const vm = require('node:vm');
const { createAnimations } = require('./animations');
const { readDefinitions } = require('./definitions');
const { createMachine } = require('./machine');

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

/** Reads a bundle once for all phones that use it. */
function readBundle(file) {
  return new vm.Script(readFileSync(file, 'utf8'), { filename: 'bundle.js' });
}

function startPhone({ platform, bundle, config, service, kept = {}, listen = () => {} }) {
  const faults = [];
  const fail = (error) => void faults.push(typeof error === 'string' ? error : tellError(error));
  const machine = createMachine(listen);
  const [context, animationContext] = [vm.createContext({}), vm.createContext({})];
  const load = loaderFor(context);
  const runThere = (code) => vm.runInContext(code, animationContext);
  loaderFor(animationContext)(join(__dirname, 'inside/lacking.js'))(lacking);
  const pushToken = machine.uuid();
  const phone = load(join(__dirname, 'inside/phone.js'))({
    platform,
    config,
    kept,
    lacking,
    machine,
    fail,
    pushToken,
    definitions: readDefinitions(root, platform),
    animations: createAnimations({ runThere, machine, fail }),
    versions: { reactNative: versionOf('react-native'), nitro: versionOf('react-native-nitro-modules') },
  });

  const pushes = get(`${service}local/pushes?token=${pushToken}`, (reply) => {
    reply.setEncoding('utf8').on('data', (text) => {
      for (const [, message] of text.matchAll(/^data: (.*)$/gm)) phone.push(JSON.parse(message));
    });
    reply.on('error', () => {});
  }).on('error', () => {});

  try {
    bundle.runInContext(context);
    phone.start();
  } catch (error) {
    fail(error);
  }

  const isSaid = (wanted) => (text) => (typeof wanted === 'string' ? text === wanted : wanted.test(text));
  const find = (wanted) => phone.all().findLast((node) => phone.wordsOf(node).some(isSaid(wanted)));
  const words = () => [...new Set(phone.inFront().flatMap(phone.wordsOf))].filter(Boolean);

  async function until(check, orElse, limit = 15_000) {
    const end = performance.now() + limit;
    for (;;) {
      const result = check();
      if (result) return result;
      if (performance.now() > end) throw new Error(orElse());
      await wait(10);
    }
  }
  const see = (wanted) =>
    until(
      () => find(wanted),
      () => `"${wanted}" never showed on ${phone.route()}, but ${words().slice(0, 12).join(' · ')}`,
    );

  /** Waits until nothing changes on the screen any more, but not for ever. */
  async function rest() {
    await wait(30);
    await until(machine.isCalm, () => '', 1500).catch(() => {});
  }

  /** Waits before each tap, as a person would: the app takes a quick second tap for a part of the first. */
  async function press(wanted) {
    phone.press(await see(wanted));
    await wait(200);
    await rest();
  }

  /** The room that the views around this one leave below it. Without layout, only this tells of the edge. */
  async function roomBelow(wanted) {
    const node = await see(wanted);
    let room = node.props.marginBottom ?? 0;
    for (let around = phone.parentOf(node); around; around = phone.parentOf(around)) {
      const { marginBottom = 0, paddingBottom = 0 } = around.props;
      room += marginBottom + paddingBottom;
    }
    return room;
  }

  return {
    faults,
    see,
    roomBelow,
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
    route: phone.route,
    keep: phone.keep,
    press,
    async type(wanted, text) {
      phone.type(await see(wanted), text);
      await rest();
    },
    shows: (viewName) => phone.all().some((node) => node.viewName === viewName),
    tags: () => new Set(phone.all().map(({ tag }) => tag)),
    moveAll: phone.moveAll,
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

module.exports = { readBundle, startPhone, root };

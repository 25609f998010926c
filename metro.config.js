const { readdirSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { readSettings } = require('./scripts/build-settings');

const config = getDefaultConfig(__dirname);

// The code of the web app holds the settings of its build: one with other settings must not take it from the cache.
config.cacheVersion = [config.cacheVersion, JSON.stringify(readSettings())].join();

/** What the way in needs. The screens behind it are fetched when nobody waits, and what they need runs then, too. */
const EARLY = ['foundation', 'platform', 'server', 'shell', 'sign-in', 'ui-kit'];
const src = join(__dirname, 'src');
const laterFiles = () =>
  readdirSync(src)
    .filter((folder) => !EARLY.includes(folder))
    .flatMap((folder) =>
      readdirSync(join(src, folder), { recursive: true }).map((file) => join(src, folder, file)),
    );

// Elsewhere in a built app a module runs when something in it is first used: the first screen needs less than half of
// them in a browser, and two thirds on a phone.
config.transformer.getTransformOptions = async (_entries, { dev }) => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: !dev && { blockList: Object.fromEntries(laterFiles().map((file) => [file, true])) },
  },
});

/** What the built web app never runs, though packages ask for it: a check of versions, and gestures of an older kind. */
const isNeverRun = (name, { dev }) =>
  (name === 'react-native-reanimated/scripts/validate-worklets-version' && !dev) ||
  /^\.\.?\/web_hammer\//.test(name);

/** Replay and feedback of the crash reports are made for browsers. */
const isForBrowsers = (name, { originModulePath }) =>
  /^@sentry(-internal)?\/(replay|feedback)/.test(name) ||
  (/[\\/]@sentry[\\/]browser[\\/]/.test(originModulePath) && /\/feedback(Sync|Async)/.test(name));

config.resolver.resolveRequest = (context, name, platform) => {
  if ((platform === 'web' ? isNeverRun : isForBrowsers)(name, context)) return { type: 'empty' };
  // The store's package asks for this one in two ways and would get it twice.
  const isESMImport = context.isESMImport || name === 'immer';
  return context.resolveRequest({ ...context, isESMImport }, name, platform);
};

// Browsers compile a function in parentheses while the file is still arriving. They would read others twice.
config.transformer.minifierConfig.output.wrap_func_args = true;

// When code adds a style sheet, the browser looks up the lines of all functions that are running. For the whole file
// it must read everything once more, so the app starts after the file has run.
config.serializer.getRunModuleStatement = (id) => {
  const run = `__r(${JSON.stringify(id)});`;
  return `globalThis.document ? queueMicrotask(() => { ${run} }) : ${run}`;
};

module.exports = config;

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// In the built web app a module runs when something in it is first used: the first screen needs less than half of them.
config.transformer.getTransformOptions = async (_entries, { dev, platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' && !dev },
});

// Browsers compile a function in parentheses while the file is still arriving. They would read others twice.
config.transformer.minifierConfig.output.wrap_func_args = true;

// When code adds a style sheet, the browser looks up the lines of all functions that are running. For the whole file
// it must read everything once more, so the app starts after the file has run.
config.serializer.getRunModuleStatement = (id) => {
  const run = `__r(${JSON.stringify(id)});`;
  return `globalThis.document ? queueMicrotask(() => { ${run} }) : ${run}`;
};

module.exports = config;

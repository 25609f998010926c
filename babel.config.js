const { readSettings } = require('./scripts/build-settings');

/** Jest runs modules without the machinery behind `import()`, so tests load lazy modules with `require`. */
const requireInTests = ({ template }) => ({
  visitor: {
    Import({ parentPath: call }) {
      call.replaceWith(
        template.expression.ast`Promise.resolve().then(() => require(${call.node.arguments[0]}))`,
      );
    },
  },
});

/** Recordings learn from it which views to mask on an iPhone, and what was pressed. */
const forRecordings = (platform) =>
  platform !== 'web' && readSettings().RECORDING_ORG ? ['@fullstory/react-native'] : [];

module.exports = function (api) {
  const platform = api.caller((caller) => caller?.platform);
  const worklets = require('react-native-worklets/plugin');
  return {
    plugins: api.env('test') ? [requireInTests] : forRecordings(platform),
    presets: [
      // Presets run from last to first, and worklets come after everything else. A browser runs them where they
      // stand, so it needs no copies of their source.
      () => ({ plugins: [[worklets, { omitNativeOnlyData: platform === 'web' }]] }),
      ['babel-preset-expo', { worklets: false, reanimated: false }],
    ],
  };
};

const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { root, run } = require('./commands');
const { compressFiles } = require('./compress');

/** The smallest app that Expo can build, with one word to press. */
const FILES = {
  'package.json': JSON.stringify({ name: 'empty-app', version: '1.0.0', main: 'index.js' }),
  'app.json': JSON.stringify({
    expo: {
      name: 'Empty',
      slug: 'empty',
      platforms: ['web'],
      web: { bundler: 'metro', output: 'single' },
      experiments: { reactCompiler: true },
    },
  }),
  'metro.config.js': `const { getDefaultConfig } = require('expo/metro-config');
module.exports = { ...getDefaultConfig(__dirname), watchFolders: [${JSON.stringify(join(root, 'node_modules'))}] };
`,
  'index.js': `import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';
registerRootComponent(() => createElement(Text, { role: 'button' }, 'Ready'));
`,
};

/** Builds it with this project's own packages and gives the folder. */
async function buildEmptyApp() {
  const folder = join(root, '.cache/empty-app');
  mkdirSync(folder, { recursive: true });
  for (const [name, text] of Object.entries(FILES)) writeFileSync(join(folder, name), text);
  const code = await run('npx', ['expo', 'export', '--platform', 'web', '--output-dir', 'dist'], {
    cwd: folder,
    quiet: true,
    env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
  });
  if (code !== 0) return undefined;
  const dist = join(folder, 'dist');
  await compressFiles(dist);
  return dist;
}

module.exports = { buildEmptyApp };

const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { root } = require('../commands');
const { exportApp } = require('../web-build');

/** Exports the bundles for phones, still readable, and gives each system's file. Undefined if that fails. */
async function exportBundles() {
  const folder = join(root, '.cache/phones');
  const code = await exportApp(['android', 'ios'], folder, { quiet: true }, ['--no-bytecode', '--no-minify']);
  if (code !== 0) return undefined;
  const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
  return Object.fromEntries(
    Object.entries(fileMetadata).map(([platform, { bundle }]) => [platform, join(folder, bundle)]),
  );
}

/** Whether the phones' own compiler accepts a bundle. It prints itself what it refuses. */
async function compiles(filename) {
  const { buildHermesBundleAsync } = require('@expo/metro-config/build/serializer/exportHermes');
  const code = readFileSync(filename, 'utf8');
  return buildHermesBundleAsync({ projectRoot: root, filename, code }).then(
    () => true,
    () => false,
  );
}

module.exports = { compiles, exportBundles };

const { readFileSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

/**
 * Changes the source of an installed package for Android before it is built. `changes` lists pairs: what is found
 * there, and what it must be.
 */
const withMendedLibrary = (config, { file, changes }) =>
  withDangerousMod(config, [
    'android',
    (android) => {
      const mended = changes.reduce(
        (source, [found, wanted]) => {
          if (source.includes(found)) return source.replace(found, wanted);
          if (source.includes(wanted)) return source;
          throw new Error(`A library has changed: ${file} no longer has "${found}".`);
        },
        readFileSync(file, 'utf8'),
      );
      writeFileSync(file, mended);
      return android;
    },
  ]);

module.exports = { withMendedLibrary };

const { readFileSync, writeFileSync } = require('node:fs');
const { withDangerousMod } = require('expo/config-plugins');

/**
 * Changes the source of an installed package before it is built for a system. `changes` lists pairs: what is found
 * there, and what it must be.
 */
const withMendedLibrary = (config, { file, changes, system = 'android' }) =>
  withDangerousMod(config, [
    system,
    (project) => {
      const mended = changes.reduce(
        (source, [found, wanted]) => {
          if (source.includes(found)) return source.replace(found, wanted);
          if (source.includes(wanted)) return source;
          throw new Error(`A library has changed: ${file} no longer has "${found}".`);
        },
        readFileSync(file, 'utf8'),
      );
      writeFileSync(file, mended);
      return project;
    },
  ]);

module.exports = { withMendedLibrary };

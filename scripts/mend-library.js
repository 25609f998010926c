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
          throw new Error(
            `A library has changed: ${file} no longer has "${found}". If only an older prebuild did that, run npm ci.`,
          );
        },
        readFileSync(file, 'utf8'),
      );
      writeFileSync(file, mended);
      return project;
    },
  ]);

/** Adds lines to a file of the phone project, below a line that it has. */
const addAfter = (source, found, added) => {
  if (!source.includes(found)) throw new Error(`The phone project has changed: it no longer has "${found}".`);
  return source.replace(found, `${found}\n${added}`);
};

module.exports = { addAfter, withMendedLibrary };

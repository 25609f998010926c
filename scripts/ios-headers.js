const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** Lets the Swift of an iPhone's project use libraries that have no name there, only headers. */
const withIosHeaders = (config, headers) =>
  withDangerousMod(config, [
    'ios',
    (ios) => {
      const { platformProjectRoot, projectName } = ios.modRequest;
      const file = join(platformProjectRoot, projectName, `${projectName}-Bridging-Header.h`);
      const known = readFileSync(file, 'utf8');
      const missing = headers.filter((name) => !known.includes(name)).map((name) => `#import "${name}"\n`);
      writeFileSync(file, known + missing.join(''));
      return ios;
    },
  ]);

module.exports = { withIosHeaders };

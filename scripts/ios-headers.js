const { appendFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/** Lets the Swift of an iPhone's project use libraries that have no name there, only headers. */
const withIosHeaders = (config, headers) =>
  withDangerousMod(config, [
    'ios',
    (ios) => {
      const { platformProjectRoot, projectName } = ios.modRequest;
      const file = join(platformProjectRoot, projectName, `${projectName}-Bridging-Header.h`);
      appendFileSync(file, headers.map((name) => `#import "${name}"\n`).join(''));
      return ios;
    },
  ]);

module.exports = { withIosHeaders };

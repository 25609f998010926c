const { TestEnvironment } = require('jest-environment-jsdom');

/** What every browser has and jsdom lacks. */
const MISSING = ['fetch', 'Headers', 'Request', 'Response', 'TextDecoder', 'TextEncoder', 'ReadableStream'];

/** A page that this worker's local service has served: the app then asks it for everything. */
module.exports = class extends TestEnvironment {
  constructor(config, context) {
    const url = JSON.parse(process.env.LOCAL_SERVICES)[Number(process.env.JEST_WORKER_ID) - 1];
    const projectConfig = { ...config.projectConfig };
    projectConfig.testEnvironmentOptions = { ...projectConfig.testEnvironmentOptions, url };
    super({ ...config, projectConfig }, context);
    // A request that fails is the app's to tell; jsdom would print its stack each time.
    const { virtualConsole } = this.dom;
    virtualConsole.removeAllListeners('jsdomError');
    virtualConsole.on('jsdomError', (error) => {
      if (error.type !== 'XMLHttpRequest') context.console.error(error);
    });
    for (const name of MISSING) this.global[name] ??= globalThis[name];
  }
};

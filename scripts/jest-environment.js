const { TestEnvironment } = require('jest-environment-jsdom');

/** Functions that every browser has, but jsdom lacks. */
const MISSING = ['fetch', 'Headers', 'Request', 'Response', 'TextDecoder', 'TextEncoder', 'ReadableStream'];

/** A page that seems to come from this worker's local service, so that the app sends all requests there. */
module.exports = class extends TestEnvironment {
  constructor(config, context) {
    const url = JSON.parse(process.env.LOCAL_SERVICES)[Number(process.env.JEST_WORKER_ID) - 1];
    const projectConfig = { ...config.projectConfig };
    projectConfig.testEnvironmentOptions = { ...projectConfig.testEnvironmentOptions, url };
    super({ ...config, projectConfig }, context);
    // The app reports failed requests itself. jsdom would print a stack for each of them.
    const { virtualConsole } = this.dom;
    virtualConsole.removeAllListeners('jsdomError');
    virtualConsole.on('jsdomError', (error) => {
      if (error.type !== 'XMLHttpRequest') context.console.error(error);
    });
    for (const name of MISSING) this.global[name] ??= globalThis[name];
  }
};

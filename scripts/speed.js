const { findBrowser, HOW_TO_GET_ONE } = require('./browser');
const { installPackages, run, say, stop } = require('./commands');
const { buildEmptyApp } = require('./empty-app');
const { startServices } = require('./test-services');
const { buildWebApp } = require('./web-build');

const RUNS = 7;
const SLOWDOWN = 4;

const middle = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Opens the app as on the first visit, on a slow processor. */
async function openOnce(browser, url) {
  const context = await browser.newContext({ viewport: { width: 414, height: 896 }, locale: 'ar-SA' });
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await devtools.send('Network.enable');
  const scripts = new Set();
  let bytes = 0;
  devtools.on(
    'Network.responseReceived',
    ({ requestId, type }) => type === 'Script' && scripts.add(requestId),
  );
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength;
  });
  await page.addInitScript(() => {
    /** The first screen is there when something on it can be pressed and nothing covers it any more. */
    const look = () => {
      const button = document.querySelector('[role=button]');
      const { x = 0, y = 0, width = 0, height = 0 } = button?.getBoundingClientRect() ?? {};
      const pressed = document.elementFromPoint(x + width / 2, y + height / 2);
      if (button?.contains(pressed)) window.readyAfter = performance.now();
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  await page.goto(url);
  const ready = await page.waitForFunction(() => window.readyAfter, undefined, { timeout: 60_000 });
  const result = { milliseconds: await ready.jsonValue(), bytes };
  await context.close();
  return result;
}

/** Opens the apps in turn, so that other work of the machine slows both down. */
async function measure(browser, addresses) {
  const results = addresses.map(() => []);
  for (let run = 0; run <= RUNS; run += 1) {
    for (const [index, url] of addresses.entries()) {
      const result = await openOnce(browser, url);
      // Doesn't count the first opening, which warms up the browser and the service.
      if (run) results[index].push(result);
    }
  }
  return results.map((runs) => ({
    kilobytes: middle(runs.map(({ bytes }) => bytes)) / 1000,
    milliseconds: middle(runs.map(({ milliseconds }) => milliseconds)),
  }));
}

async function speed() {
  await installPackages();
  if (!findBrowser()) stop(HOW_TO_GET_ONE);
  const app = await buildWebApp();
  say('Building an empty app to compare with …');
  const emptyApp = await buildEmptyApp();
  if (!app || !emptyApp) stop('The apps could not be built. What went wrong stands above.');

  say(`Opening each ${RUNS} times …\n`);
  const { chromium } = require('@playwright/test');
  const browser = await chromium.launch({ executablePath: findBrowser(), args: ['--no-sandbox'] });
  const services = await Promise.all([app, emptyApp].map((folder) => startServices(1, folder)));
  const [halvio, empty] = await measure(
    browser,
    services.map(({ addresses }) => addresses[0]),
  );
  for (const service of services) service.stop();
  await browser.close();

  const row = (what, unit, name) =>
    `| ${what} | ${halvio[name].toFixed(0)} ${unit} | ${empty[name].toFixed(0)} ${unit} | ${(halvio[name] / empty[name]).toFixed(1)} |`;
  say('| Before the first screen | Halvio | Empty app | Ratio |');
  say('| --- | --- | --- | --- |');
  say(row('Compressed JavaScript', 'kB', 'kilobytes'));
  say(row(`Time, processor slowed down ${SLOWDOWN} times`, 'ms', 'milliseconds'));

  say('\nTapping along the main road …\n');
  await run('npx', ['tsx', 'e2e/speed/taps.ts']);
}

void speed();

const { execFileSync } = require('node:child_process');
const { accessSync, constants } = require('node:fs');
const { delimiter, join } = require('node:path');
const { run, say } = require('./commands');

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
const APPS = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];
const FONTS = ['fontconfig', 'fonts-noto-core', 'fonts-noto-color-emoji'];

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Where Playwright's installer puts its browser, or nothing where it has none for the system. */
function ownBrowser() {
  try {
    return require('@playwright/test').chromium.executablePath();
  } catch {
    return undefined;
  }
}

/**
 * The browser for journeys and measurements: the one in CHROMIUM_PATH, or the first that is installed, be it by
 * Playwright.
 */
function findBrowser() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  const installed = [...folders.flatMap((folder) => NAMES.map((name) => join(folder, name))), ...APPS];
  return installed.find(isProgram) ?? [ownBrowser()].find((path) => path && isProgram(path));
}

/** A downloaded one lacks the libraries that a system's own installer would have brought along. */
async function starts(browser) {
  try {
    const started = await require('@playwright/test').chromium.launch({
      executablePath: browser,
      args: ['--no-sandbox'],
    });
    await started.close();
    return true;
  } catch ({ message }) {
    say(message);
    return false;
  }
}

function hasFonts() {
  try {
    return [':lang=ar', ':lang=und-zsye'].every((kind) => execFileSync('fc-list', [kind]).length > 0);
  } catch {
    // Other systems than Linux have no fontconfig, but bring their own fonts.
    return process.platform !== 'linux';
  }
}

const mayInstall = () => process.getuid?.() === 0 && ['/usr/bin/apt-get', '/bin/apt-get'].some(isProgram);

/**
 * Gives a browser that starts. Without one, it is installed with fonts for Arabic and emoji if the system allows
 * it, else downloaded for this user alone.
 */
async function needBrowser() {
  const missing = [...(findBrowser() ? [] : ['chromium']), ...(hasFonts() ? [] : FONTS)];
  if (missing.length && mayInstall()) {
    say(`Installing ${missing.join(', ')} …`);
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    await run('apt-get', ['update', '-qq'], { quiet: true, env });
    await run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', ...missing], {
      quiet: true,
      env,
    });
  }
  if (!findBrowser()) {
    say('Downloading Chromium (once, a minute or two) …');
    await run('npx', ['playwright', 'install', 'chromium'], { quiet: true });
  }
  const browser = findBrowser();
  if (!browser || !(await starts(browser))) return undefined;
  if (!hasFonts()) say('There is no font for Arabic or emoji: pictures of the journeys will show boxes.');
  return browser;
}

const HOW_TO_GET_ONE = `The journeys need Chromium or Chrome. Install it, for instance
  apt-get install chromium ${FONTS.join(' ')}
or name the program that you have: CHROMIUM_PATH=/path/to/chrome npm test`;

module.exports = { findBrowser, HOW_TO_GET_ONE, needBrowser };

const { execFileSync } = require('node:child_process');
const { accessSync, constants } = require('node:fs');
const { delimiter, join } = require('node:path');
const { run, say } = require('./commands');

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge'];
const APPS = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];
const PACKAGES = ['chromium', 'fonts-noto-core', 'fonts-noto-color-emoji'];

function isProgram(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** The browser for journeys and measurements: the one in CHROMIUM_PATH, or the first that is installed. */
function findBrowser() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? '').split(delimiter);
  return [...folders.flatMap((folder) => NAMES.map((name) => join(folder, name))), ...APPS].find(isProgram);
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

/** Gives the browser. Without one, installs it with fonts for Arabic and emoji, if the system allows it. */
async function needBrowser() {
  if (findBrowser() && hasFonts()) return findBrowser();
  if (mayInstall()) {
    say('Installing Chromium and fonts for Arabic and emoji …');
    const env = { DEBIAN_FRONTEND: 'noninteractive' };
    await run('apt-get', ['update', '-qq'], { quiet: true, env });
    await run('apt-get', ['install', '-y', '-qq', '--no-install-recommends', ...PACKAGES], {
      quiet: true,
      env,
    });
  } else if (findBrowser()) {
    say('There is no font for Arabic or emoji: pictures of the journeys will show boxes.');
  }
  return findBrowser();
}

const HOW_TO_GET_ONE = `The journeys need Chromium or Chrome. Install it, for instance
  apt-get install ${PACKAGES.join(' ')}
or name the program that you have: CHROMIUM_PATH=/path/to/chrome npm test`;

module.exports = { findBrowser, HOW_TO_GET_ONE, needBrowser };

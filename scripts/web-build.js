const { createHash } = require('node:crypto');
const {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} = require('node:fs');
const { join } = require('node:path');
const { readSettings } = require('./build-settings');
const { root, run, say } = require('./commands');
const { compressFiles } = require('./compress');

const SOURCES = [
  'index.ts',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
  'scripts/compress.js',
  'scripts/web-build.js',
];
const FOLDERS = ['public', 'src'];
const NOTE = join(root, '.cache/web-build');

function* filesIn(path) {
  const entries = readdirSync(join(root, path), { withFileTypes: true });
  for (const entry of entries.toSorted((a, b) => (a.name < b.name ? -1 : 1))) {
    const inner = `${path}/${entry.name}`;
    if (entry.isDirectory()) yield* filesIn(inner);
    else if (!/\.test\.tsx?$/.test(entry.name)) yield inner;
  }
}

/** A hash that changes with everything that the built app depends on. */
function fingerprint() {
  const hash = createHash('sha256').update(JSON.stringify(readSettings()));
  for (const file of [...SOURCES, ...FOLDERS.flatMap((folder) => [...filesIn(folder)])]) {
    hash.update(`\n${file}\n`).update(readFileSync(join(root, file)));
  }
  return hash.digest('hex');
}

/** Takes code that only later screens share out of the page. `src/platform/shared-code` loads it later. */
function noteSharedCode(html) {
  const script = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/;
  const [tag, address] = script.exec(html) ?? [];
  return tag ? addToHead(html.replace(tag, ''), `<meta name="shared-code" content="${address}" />`) : html;
}

/** The first start is in Arabic. Loads its fonts with the code, which would ask for them when it runs. */
function fetchFontsEarly(html, folder) {
  const fonts = readdirSync(folder, { recursive: true }).filter((file) =>
    /arabic-(regular|medium|semibold)-everyday\.\w+\.woff2$/.test(file),
  );
  const link = (file) =>
    `<link rel="preload" as="font" type="font/woff2" href="/${file.replaceAll('\\', '/')}" crossorigin />`;
  return addToHead(html, ...fonts.map(link));
}

/** A foreign page with the app in a frame could misuse a patient's taps, so the app shows nothing there. */
const NO_FRAME = 'if (self !== top) { document.documentElement.remove(); stop(); }';

/** What the support messenger loads from its own servers, in builds that have it. */
const MESSENGER = {
  scripts: 'https://app.intercom.io https://widget.intercom.io https://js.intercomcdn.com',
  fonts: 'https://js.intercomcdn.com https://fonts.intercomcdn.com',
  forms:
    'https://intercom.help https://api-iam.intercom.io https://api-iam.eu.intercom.io https://api-iam.au.intercom.io',
};

/** What the page may load and whom it may ask. Servers that give the app can say the same in a header. */
function withPolicy(html) {
  const { REALTIME_DATABASE_URL, SUPPORT_APP_ID } = readSettings();
  const guard = createHash('sha256').update(NO_FRAME).digest('base64');
  // Once a socket has failed, the realtime database's client begins with scripts, which any of the servers
  // beside the one in the address may give. Without them it would never connect again in that browser.
  const siblings = ({ host }) => ` https://*.${host.slice(host.indexOf('.') + 1)}`;
  const database = REALTIME_DATABASE_URL ? siblings(new URL(REALTIME_DATABASE_URL)) : '';
  const support = (sources) => (SUPPORT_APP_ID ? ` ${sources}` : '');
  const policy = [
    "default-src 'self'",
    `script-src 'self' 'sha256-${guard}'${database}${support(MESSENGER.scripts)}`,
    "style-src 'self' 'unsafe-inline'",
    "img-src 'self' https: data: blob:",
    "media-src 'self' https: data: blob:",
    `font-src 'self' data:${support(MESSENGER.fonts)}`,
    "connect-src 'self' https: wss: data: blob:",
    "frame-src 'self' https: blob:",
    "worker-src 'self' blob:",
    "object-src 'none'",
    "base-uri 'none'",
    `form-action 'self'${support(MESSENGER.forms)}`,
  ].join('; ');
  const tags = `<meta http-equiv="Content-Security-Policy" content="${policy}" />\n    <script>${NO_FRAME}</script>`;
  return html.replace('<meta charset="utf-8" />', (charset) => `${charset}\n    ${tags}`);
}

/** Without this, a hasty or long press on a button would mark its text. */
const UNMARKED =
  '<style>:is([role=button], [role=radio], [role=tab], [role=switch]) { -webkit-user-select: none; user-select: none; }</style>';

/**
 * Some cards wait below the window's edge, such as that of a running session during its chat. Without this, a
 * browser that brings a field into sight could move the whole page up to them.
 */
const UNMOVED = '<style>#root { overflow: clip; }</style>';

/**
 * Browsers compile a function when it first runs, most of a new screen's at the tap that opens it. This first
 * line in a file makes them compile all of it while it loads. The page's first files have no time for that.
 */
function compileAhead(html, folder) {
  const scripts = join(folder, '_expo/static/js/web');
  for (const file of readdirSync(scripts)) {
    if (html.includes(`/${file}" defer`) || !file.endsWith('.js')) continue;
    const path = join(scripts, file);
    writeFileSync(path, `//# allFunctionsCalledOnLoad\n${readFileSync(path, 'utf8')}`);
  }
}

const addToHead = (html, ...tags) => html.replace('</head>', `${tags.join('\n    ')}\n  </head>`);

/** Does for the built web app what Expo leaves undone. */
async function finishWebApp(folder) {
  const page = join(folder, 'index.html');
  const html = addToHead(noteSharedCode(readFileSync(page, 'utf8')), UNMARKED + UNMOVED);
  writeFileSync(page, withPolicy(fetchFontsEarly(html, folder)));
  compileAhead(html, folder);
  await compressFiles(folder);
}

/** Only phones need these settings, and a browser's first file would contain them too. */
const FOR_PHONES = { ATTRIBUTION_APP_TOKEN: '', ATTRIBUTION_EVENT_TOKENS: '' };

/** Exports the app into a folder, and answers Expo's questions with the defaults. */
async function exportApp(platforms, folder, options, more = []) {
  const wanted = platforms.flatMap((platform) => ['--platform', platform]);
  const isForBrowsers = platforms.every((platform) => platform === 'web');
  const code = await run('npx', ['expo', 'export', ...wanted, '--output-dir', folder, ...more], {
    ...options,
    env: {
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      CI: '1',
      ...(isForBrowsers ? FOR_PHONES : {}),
      ...options?.env,
    },
  });
  if (code === 0 && platforms.includes('web')) await finishWebApp(folder);
  return code;
}

/** Gives the folder of the web app. Builds it first if its sources have changed. Undefined if that fails. */
async function buildWebApp() {
  const dist = join(root, 'dist');
  const wanted = fingerprint();
  const isCurrent =
    existsSync(join(dist, 'index.html')) && existsSync(NOTE) && readFileSync(NOTE, 'utf8') === wanted;
  if (isCurrent) return dist;

  say('Building the web app (a minute at the first time, less later) …');
  // Built beside the old app, so that a running service has a complete one until the new one is ready.
  const fresh = join(root, `.cache/web-${process.pid}`);
  mkdirSync(join(root, '.cache'), { recursive: true });
  const code = await exportApp(['web'], fresh, { quiet: true });
  if (code !== 0) {
    rmSync(fresh, { recursive: true, force: true });
    return undefined;
  }
  rmSync(dist, { recursive: true, force: true });
  renameSync(fresh, dist);
  writeFileSync(NOTE, wanted);
  return dist;
}

module.exports = { buildWebApp, exportApp };
